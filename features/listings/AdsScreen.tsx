import { Component } from 'react';

import { Container } from '@/ui/kit/screen/Container';
import { _enhancedNavigation } from '@/ui/kit/screen/enhancedNavigation';
import type { EnhancedScreenProps, GetParam } from '@/ui/kit/screen/screenProps';
import { Tabs } from '@/ui/kit/tabs/Tabs';

import { AdsTab } from './AdsTab';

const mapParams = (getParam: GetParam<'AdsScreen'>) => ({
  category: getParam('category', ''),
  availableAd: getParam('availableAd', undefined),
  profession: getParam('filters', undefined)?.profession_name ?? '',
});

type Params = ReturnType<typeof mapParams>;
type Props = EnhancedScreenProps & Params;

const AD_ROUTES = [
  { title: 'Announcement', category: 'announcement' },
  { title: 'Collaboration', category: 'collaboration' },
  { title: 'Submission', category: 'submission' },
  { title: 'Artists Spotlight', category: 'band' },
  { title: 'Event', category: 'event' },
] as const;

/** Shows the listings of several categories, each in its own tab. */
class AdsScreen extends Component<Props, { index: number }> {
  _routes = AD_ROUTES.filter(({ category }) => {
    const { availableAd } = this.props;
    return category === 'announcement' || !availableAd || availableAd[category];
  });

  state = {
    index: Math.max(
      0,
      this._routes.findIndex(({ category }) => category === this.props.category),
    ),
  };

  _onIndexChange = (index: number) => this.setState({ index });

  _renderPage = (index: number) => {
    const { profession, navigateTo, navigateBack } = this.props;
    if (index !== this.state.index) return null;
    return (
      <AdsTab
        category={this._routes[index]?.category ?? ''}
        profession={profession}
        navigateTo={navigateTo}
        navigateBack={navigateBack}
      />
    );
  };

  render() {
    return (
      <Container>
        <Tabs
          variant="strip"
          tabs={this._routes}
          index={this.state.index}
          onIndexChange={this._onIndexChange}
          renderPage={this._renderPage}
        />
      </Container>
    );
  }
}

export default _enhancedNavigation<Props, Params>(AdsScreen, mapParams);

import { PureComponent } from 'react';

import type { AdRecord } from '@/core/api/records/adRecord';
import type { Id } from '@/core/util/read';
import type { NavigateTo } from '@/ui/kit/screen/screenProps';

import { exploreCards } from './exploreCards';
import { ExploreSection } from './ExploreSection';
import { learnList } from './learnList';
import type { LearnKind } from './learnList';
import { LearnSwitch } from './LearnSwitch';

interface Props {
  podcasts: readonly AdRecord[];
  videos: readonly AdRecord[];
  loading: boolean;
  idUser: Id;
  navigateTo: NavigateTo;
}

/** Shows podcasts or videos, depending on the member's choice. */
export class LearnSection extends PureComponent<Props, { chosen: LearnKind }> {
  state: { chosen: LearnKind } = { chosen: 'podcast' };

  _onSelectCategory = (chosen: LearnKind) => this.setState({ chosen });

  render() {
    const { podcasts, videos, ...shared } = this.props;
    const counts = { podcast: podcasts.length, video: videos.length };
    const active = learnList(this.state.chosen, counts);
    const isPodcast = active === 'podcast';
    return (
      <ExploreSection
        // Mounts a new list after each switch, so that it starts with its first card.
        key={active}
        category="learn"
        placeholder={active}
        adList={isPodcast ? podcasts : videos}
        cardOf={isPodcast ? exploreCards.podcast : exploreCards.video}
        {...shared}
      >
        <LearnSwitch active={active} counts={counts} loading={shared.loading} onSelectCategory={this._onSelectCategory} />
      </ExploreSection>
    );
  }
}

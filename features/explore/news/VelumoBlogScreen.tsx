import { Component } from 'react';

import { ask } from '@/core/api/ask';
import { getAds } from '@/core/api/endpoints/listings';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { paging } from '@/core/services/loading/paging';
import type { PagedRows } from '@/core/services/loading/paging';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

import { BlogListItem } from './BlogListItem';

interface State {
  news: PagedRows<AdRecord>;
}

const keyOf = ({ id_ads: id }: AdRecord) => id;

/** All articles. */
class VelumoBlogScreen extends Component<MemberScreenProps, State> {
  _news = paging<AdRecord>({
    keyOf,
    limit: 20,
    nextLimit: 10,
    endsEmpty: true,
    onChange: (news) => this.setState({ news }),
    load: async ({ start, limit }) => {
      const answer = await ask(getAds, { status: 'active', category: 'news_update', ...this._part(start, limit) });
      return isAccepted(answer) ? answer.result : undefined;
    },
  });

  state: State = { news: this._news.page };

  componentDidMount() {
    void this._news.reload();
  }

  /** Pulled down, the list begins again with as much as the service gives by itself. */
  _part(start: number, limit: number) {
    if (start) return { start, limit };
    return this.state.news.rows ? {} : { limit };
  }

  _renderArticle = (ads: AdRecord, index: number) => (
    <BlogListItem ads={ads} index={index} navigateTo={this.props.navigateTo} />
  );

  render() {
    return (
      <Container title="Velumo Blog" onBack={this.props.navigateBack}>
        <List
          {...this.state.news}
          keyOf={keyOf}
          renderRow={this._renderArticle}
          empty={null}
          onRefresh={this._news.reload}
          onEnd={this._news.loadMore}
        />
      </Container>
    );
  }
}

export default memberScreen(VelumoBlogScreen);

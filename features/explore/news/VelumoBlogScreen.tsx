import { Component } from 'react';

import { getAds } from '@/core/api/endpoints/listings';
import { isAccepted } from '@/core/api/envelope';
import type { AdRecord } from '@/core/api/records/adRecord';
import { sendRequest } from '@/core/api/sendRequest';
import { createListLoader } from '@/core/services/loading/listLoader';
import type { PagedRows } from '@/core/services/loading/listLoader';
import { List } from '@/ui/kit/lists/List';
import { Container } from '@/ui/kit/screen/Container';
import { memberScreen } from '@/ui/kit/screen/memberScreen';
import type { MemberScreenProps } from '@/ui/kit/screen/memberScreen';

import { BlogListItem } from './BlogListItem';

interface State {
  news: PagedRows<AdRecord>;
}

const keyExtractor = ({ id_ads: id }: AdRecord) => id;

/** The list of all articles of the blog. */
class VelumoBlogScreen extends Component<MemberScreenProps, State> {
  _news = createListLoader<AdRecord>({
    keyExtractor,
    limit: 20,
    nextLimit: 10,
    endsOnEmptyPage: true,
    onChange: (news) => this.setState({ news }),
    load: async ({ start, limit }) => {
      const response = await sendRequest(getAds, { status: 'active', category: 'news_update', ...this._pagingFor(start, limit) });
      return isAccepted(response) ? response.result : undefined;
    },
  });

  state: State = { news: this._news.page };

  componentDidMount() {
    void this._news.reload();
  }

  /**
   * Returns the paging parameters for a request. When the member reloads the list, they are empty, so that the service uses
   * its default page size.
   */
  _pagingFor(start: number, limit: number) {
    if (start) return { start, limit };
    return this.state.news.rows ? {} : { limit };
  }

  _renderArticle = (ads: AdRecord, index: number) => <BlogListItem ads={ads} index={index} navigateTo={this.props.navigateTo} />;

  render() {
    return (
      <Container title="Velumo Blog" onBack={this.props.navigateBack}>
        <List
          {...this.state.news}
          keyExtractor={keyExtractor}
          renderRow={this._renderArticle}
          empty={null}
          onRefresh={this._news.reload}
          onEndReached={this._news.loadMore}
        />
      </Container>
    );
  }
}

export default memberScreen(VelumoBlogScreen);

import { PureComponent } from 'react';
import type { ComponentType } from 'react';

import { SlidingPages } from '@/ui/kit/tabs/SlidingPages';

interface Props {
  pages: readonly ComponentType[];
  /** The number of the visible page, starting from 1. */
  page: number;
}

/** The steps of a form as pages side by side. All pages stay mounted. The member can't swipe between them. */
export class StepPager extends PureComponent<Props> {
  _renderPage = (index: number) => {
    const Page = this.props.pages[index];
    return Page && <Page />;
  };

  render() {
    const { pages, page } = this.props;
    return <SlidingPages isEager index={page - 1} count={pages.length} renderPage={this._renderPage} />;
  }
}

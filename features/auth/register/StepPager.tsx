import { PureComponent } from 'react';
import type { ComponentType } from 'react';

import { SlidingPages } from '@/ui/kit/tabs/SlidingPages';

interface Props {
  pages: readonly ComponentType[];
  /** The number of the page in front, from 1. */
  page: number;
}

/** The steps of a form as pages side by side. All live as long as the pager, and only a new step moves them. */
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

import type { PictureSource } from '@/core/platform/picture';
import type { WebViewState } from '@/core/platform/webView';
import { readText } from '@/core/util/read';

import type { RouteName } from '../routeParams';
import type { LinkParameters } from './linkParameters';

/** One picture of the full-screen viewer. */
export interface PreviewImage {
  /** A web address or a data address. */
  url?: string;
  label?: string;
  timeStamp?: string | number;
  /** Under which a picture of a data address is saved. */
  fileName?: string;
}

interface ImagePreviewParams {
  images: readonly PreviewImage[];
  withIndicator?: boolean;
  /** The first picture, swiped to the right, leaves the viewer. */
  closesBySwipe?: boolean;
}

export interface BrowserParams {
  /** Opened when it is a http or https address. */
  url?: string;
  title?: string;
  /** Android's back button goes back through the pages first. */
  handleBack?: boolean;
  onNavigationStateChange?: (state: WebViewState) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
}

/** The end of something that took several steps. */
export interface FinishScreenParams {
  image: PictureSource;
  /** Width to height. */
  imageAspectRatio: number;
  title: string;
  message: string;
  /** Beside the picture. */
  paddingHorizontal: number;
  /** Picture and texts stand together in the middle. */
  centered: boolean;
  buttonText: string;
  buttonTextColor: string;
  /** Of the button, and of Android's back button. */
  buttonAction: () => void;
  /** A bar along the bottom edge; true when it isn't given. */
  buttonBottom: boolean;
  buttonColor: string;
}

export interface AboutFeatureContent {
  image: PictureSource;
  /** Width to height. */
  imageRatio: number;
  title: string;
  subtitle: string;
  header: string;
  paragraph?: readonly string[];
  /** Where the button leads. */
  route: RouteName;
  buttonTitle: string;
}

export interface WidgetRoutes {
  ImagePreviewScreen: ImagePreviewParams;
  ImagePreviewScreenNoTab: ImagePreviewParams;
  BrowserScreen: BrowserParams;
  FinishScreen: Partial<FinishScreenParams> | undefined;
  BrowserScreenNoTab: BrowserParams;
  AboutFeatureScreen: { content?: AboutFeatureContent } | undefined;
  YoutubePreviewScreen: { youtubeId: string; onBackPress?: () => void };
}

export const widgetLinks: LinkParameters<WidgetRoutes> = {
  ImagePreviewScreen: {},
  ImagePreviewScreenNoTab: {},
  // Pages open through the action "external_link", which looks at their address.
  BrowserScreen: {},
  FinishScreen: {},
  BrowserScreenNoTab: {},
  AboutFeatureScreen: {},
  YoutubePreviewScreen: { youtubeId: readText },
};

import type { PictureSource } from '@/core/platform/picture';
import type { WebViewState } from '@/core/platform/webView';
import { readId, readText } from '@/core/util/read';
import type { Id } from '@/core/util/read';

import type { RouteName } from '../routeParams';

import type { LinkParameters } from './linkParameters';

/** A picture in the full-screen viewer. */
export interface PreviewImage {
  /** A web address or a data URL. */
  url?: string;
  label?: string;
  timeStamp?: string | number;
  /** The name under which the picture is saved. By default, it comes from the URL. */
  fileName?: string;
}

interface ImagePreviewParams {
  images: readonly PreviewImage[];
  /** Shows the number of the picture, such as "2/5". Default: true. */
  withIndicator?: boolean;
  /** Closes the viewer if the member swipes right on the first picture. */
  closesBySwipe?: boolean;
}

export interface BrowserParams {
  /** The page to open. It must be an http or https address. */
  url?: string;
  title?: string;
  /** If true, the back buttons first return to the previous web pages, and only then close the screen. */
  handleBack?: boolean;
  onNavigationStateChange?: (state: WebViewState) => void;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
}

/** The parameters of the screen that is shown after a process with several steps, for example after a purchase. */
export interface FinishScreenParams {
  image: PictureSource;
  /** The width of the picture divided by its height. */
  imageAspectRatio: number;
  title: string;
  message: string;
  /** The space on both sides of the picture. */
  paddingHorizontal: number;
  /** Shows the picture and the texts together in the middle of the screen. */
  centered: boolean;
  buttonText: string;
  buttonTextColor: string;
  /** Called by the button and by Android's back button. */
  buttonAction: () => void;
  /** Shows the button as a bar along the bottom edge. Default: true. */
  buttonBottom: boolean;
  buttonColor: string;
}

export interface AboutFeatureContent {
  image: PictureSource;
  /** The width of the picture divided by its height. */
  imageRatio: number;
  title: string;
  subtitle: string;
  header: string;
  paragraph?: readonly string[];
  /** The route that the button opens. */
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
  NewsDetailScreen: { id_ads?: Id };
  YoutubePreviewScreen: { youtubeId: string; onBackPress?: () => void };
}

export const widgetLinks: LinkParameters<WidgetRoutes> = {
  ImagePreviewScreen: {},
  ImagePreviewScreenNoTab: {},
  // Links must not set `url` here. To open a web page, they use the action "external_link", which checks the URL.
  BrowserScreen: {},
  FinishScreen: {},
  BrowserScreenNoTab: {},
  AboutFeatureScreen: {},
  NewsDetailScreen: { id_ads: readId },
  YoutubePreviewScreen: { youtubeId: readText },
};

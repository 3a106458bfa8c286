import branch from 'react-native-branch';

/** What the link service knows about an opened link, under its own names. */
export interface LinkParameters {
  '+clicked_branch_link'?: boolean;
  '$deeplink_path'?: unknown;
}

/** Hears every opened link, also the one that started the app. */
export const onLink = (listener: (parameters: LinkParameters | undefined) => void): (() => void) =>
  branch.subscribe({ onOpenComplete: ({ params }) => listener(params) });

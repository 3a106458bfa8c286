/**
 * Returns one or two speakers as "A and B", and "multiple speakers" for more. The service sends a speaker's name as `title`.
 */
export function speakerDisplayName(speakers: readonly { readonly title: string }[] = []): string {
  return speakers.length > 2 ? 'multiple speakers' : speakers.map(({ title }) => title).join(' and ');
}

/** Who speaks in a session or an album, in one line; their names are their `title`s. */
export function speakerDisplayName(speakers: readonly { readonly title: string }[] = []): string {
  return speakers.length > 2 ? 'multiple speakers' : speakers.map(({ title }) => title).join(' and ');
}

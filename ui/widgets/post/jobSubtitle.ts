interface Job {
  readonly job_title: string;
  readonly company_name: string;
}

interface Limits {
  /** A longer title is cut when a company follows it. */
  titleLength: number;
  /** "at Self Employed" says nothing. */
  hidesSelfEmployed?: boolean;
}

/** "Gitaris at Orkes Senja" */
export function jobSubtitle(
  { job_title: title, company_name: company }: Job,
  { titleLength, hidesSelfEmployed }: Limits,
): string {
  if (!title) return '';
  const job = company && title.length > titleLength ? `${title.slice(0, titleLength)}...` : title;
  return company && !(hidesSelfEmployed && company === 'Self Employed') ? `${job} at ${company}` : job;
}

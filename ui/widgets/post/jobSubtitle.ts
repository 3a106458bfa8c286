interface Job {
  readonly job_title: string;
  readonly company_name: string;
}

interface Limits {
  /** The maximum length of the job title if there is also a company. A longer job title is cut off. */
  titleLength: number;
  /** Leaves out "at Self Employed", which isn't useful. */
  hidesSelfEmployed?: boolean;
}

/** Returns a text like "Gitaris at Orkes Senja". */
export function jobSubtitle(
  { job_title: title, company_name: company }: Job,
  { titleLength, hidesSelfEmployed }: Limits,
): string {
  if (!title) return '';
  const job = company && title.length > titleLength ? `${title.slice(0, titleLength)}...` : title;
  return company && !(hidesSelfEmployed && company === 'Self Employed') ? `${job} at ${company}` : job;
}

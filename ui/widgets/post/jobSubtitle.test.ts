import { jobSubtitle } from './jobSubtitle';

const x = (length: number) => 'x'.repeat(length);

test.each([
  [x(33), 'Orkes Senja', `${x(33)} at Orkes Senja`],
  [x(34), 'Orkes Senja', `${x(33)}... at Orkes Senja`],
  [x(34), '', x(34)],
  [x(34), 'Self Employed', `${x(33)}...`],
  ['Gitaris', 'Self Employed', 'Gitaris'],
  ['', 'Orkes Senja', ''],
])('for the job title "%s" and the company "%s", returns "%s"', (job_title, company_name, line) => {
  expect(jobSubtitle({ job_title, company_name }, { titleLength: 33, hidesSelfEmployed: true })).toBe(line);
});

test('inside another post, cuts off the title earlier and shows "Self Employed"', () => {
  expect(jobSubtitle({ job_title: x(29), company_name: 'Self Employed' }, { titleLength: 28 })).toBe(
    `${x(28)}... at Self Employed`,
  );
});

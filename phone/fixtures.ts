import { rmSync } from 'node:fs';

import { test as base } from '@playwright/test';

import { Control } from '../test/control';
import { withService } from '../test/withService';
import { layoutEngine } from '../test/yoga';

import { Phone } from './phone';
import type { Os, LaunchOptions } from './system';

type OpenApp = (start?: Partial<LaunchOptions>) => Phone;

export const test = base.extend<{ control: Control; openApp: OpenApp }, { os: Os; service: string }>({
  os: ['android', { scope: 'worker', option: true }],
  service: [({}, use) => withService(process.env.VELUMO_PHONES, use), { scope: 'worker' }],
  control: async ({ service }, use) => {
    const control = new Control(service);
    await control.reset();
    await use(control);
  },
  /**
   * Opens the app on a new simulated phone. The test fails if the app reports an error, or if it uses native code in a way
   * that doesn't work on real phones.
   */
  openApp: async ({ control, os }, use) => {
    const phones: Phone[] = [];
    const newNode = await layoutEngine;
    await use((start) => {
      const phone = new Phone({ os, bundle: `${process.env.VELUMO_PHONES}/${os}.js`, service: control.url, newNode, ...start });
      phones.push(phone);
      return phone;
    });
    for (const phone of phones) rmSync(new URL(phone.end().folder), { recursive: true, force: true });
    const problems = phones.flatMap((phone) => [...phone.problems]);
    if (problems.length > 0) throw new Error(problems.join('\n'));
  },
});

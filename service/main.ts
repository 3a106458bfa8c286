/*
 * Starts the service from the command line with the options `--dist` and `--lan` and the port from
 * PORT, 4000 by default, and closes it before the process ends on SIGINT or SIGTERM.
 */
import { resolve } from 'node:path';
import { parseArgs } from 'node:util';

import { Service } from './service';

/**
 * Without strict parsing, an option can have an unexpected type, so both values are checked below.
 */
const { values } = parseArgs({ options: { dist: { type: 'string' }, lan: { type: 'boolean' } }, strict: false });
const dist = typeof values.dist === 'string' ? resolve(values.dist) : undefined;
const service = new Service({ port: Number(process.env.PORT ?? 4000), dist, lan: values.lan === true });

service.listen().then(
  (port) => console.log(`${dist ? 'Velumo' : 'Local service'}: http://127.0.0.1:${port}`),
  (error: NodeJS.ErrnoException) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${process.env.PORT ?? 4000} is in use; choose another with PORT.` : error);
    process.exit(1);
  },
);

for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, () => {
    void service.close().finally(() => process.exit(0));
  });
}

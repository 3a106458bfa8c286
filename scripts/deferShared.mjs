import { createHash } from 'node:crypto';
import { readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** The modules in a file of the bundler by their numbers, each with the numbers of what it imports. */
function modulesIn(file) {
  const codes = readFileSync(file, 'utf8').trim().split(/\n(?=__d\()/);
  return codes.map((code) => {
    const [, id, imports] = /,(\d+),(\[[\d,null]*\]|\{"0":.*\})\);$/s.exec(code);
    return [Number(id), { code, imports: Object.values(JSON.parse(imports)) }];
  });
}

/**
 * The bundler gathers whatever two screens share in one file and has the page load it at the start, where it would grow
 * with every screen. `app/asyncRequire.js` fetches it instead, before the first file that may need it. Feed, where
 * members go first, is taken out with all that it needs, and doesn't wait for the rest.
 */
export function deferShared(folder) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const [tag, path, common] = /<script src="([^"]+\/)(__common-[^"]+)" defer>/.exec(html) ?? [];
  if (!tag) return;
  const scripts = join(folder, path);
  const feedScreen = readdirSync(scripts).find((name) => name.startsWith('TimelineScreen-'));

  const ofScreen = modulesIn(join(scripts, feedScreen));
  const modules = new Map([...modulesIn(join(scripts, common)), ...ofScreen]);
  const ofFeed = new Set();
  const take = (id) => {
    if (!modules.has(id) || ofFeed.has(id)) return;
    ofFeed.add(id);
    modules.get(id).imports.forEach(take);
  };
  ofScreen.forEach(([id]) => take(id));

  const write = (name, ids) => {
    const code = ids.map((id) => modules.get(id).code).join('\n');
    const file = `${name}-${createHash('md5').update(code).digest('hex')}.js`;
    writeFileSync(join(scripts, file), code);
    return path + file;
  };
  const files = {
    feedScreen: path + feedScreen,
    feed: write('feed', [...ofFeed]),
    shared: write('shared', [...modules.keys()].filter((id) => !ofFeed.has(id))),
  };
  for (const name of [common, feedScreen]) rmSync(join(scripts, name));
  writeFileSync(page, html.replace(tag, `<script>window.velumoFiles=${JSON.stringify(files)}`));
}

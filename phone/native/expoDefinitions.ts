import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import type { Os } from '../system';

/**
 * The types of a function's parameters, as written in Kotlin or Swift. `undefined` if they are unknown, because the module's
 * definition contains only a reference to the function, as in `Function("digest", this::digest)`.
 */
type Types = readonly string[] | undefined;

export interface NativeFunction {
  name: string;
  isAsync: boolean;
  types: Types;
}

/** The JavaScript interface of a native module, or of one of its classes or views. */
export interface Definition {
  name: string;
  /** Only used for classes. */
  constructorTypes: Types;
  functions: NativeFunction[];
  events: string[];
  props: string[];
  classes: Definition[];
  views: Definition[];
}

const LANGUAGES = {
  android: {
    ending: '.kt',
    definition: /ModuleDefinition\s*\{/,
    parameters: /^\s*((?:\w+\s*:[^{}]*?)?)\s*->/,
  },
  ios: {
    ending: '.swift',
    definition: /definition\(\)\s*->\s*ModuleDefinition\s*\{/,
    parameters: /^\s*(?:\[[^\]]*\]\s*)?\(([^{}]*?)\)\s*(?:(?:async|throws)\s*)*(?:->\s*[^{}]*?)?\s*in\b/,
  },
};
type Language = (typeof LANGUAGES)[Os];

const KINDS = 'Name|(?:Async)?Function|Events|Class|View|Prop|PropGroup|Constructor';

/** Returns the index after the bracket that closes the one at `from`. Brackets in strings and comments don't count. */
function closing(text: string, from: number): number {
  let depth = 0;
  for (let i = from; i < text.length; i += 1) {
    const char = text[i]!;
    if (char === '"') for (i += 1; text[i] !== '"'; i += 1) i += text[i] === '\\' ? 1 : 0;
    else if (char === '/' && text[i + 1] === '/') i = text.indexOf('\n', i);
    else if (char === '/' && text[i + 1] === '*') i = text.indexOf('*/', i) + 1;
    else if ('({['.includes(char)) depth += 1;
    else if (')}]'.includes(char)) depth -= 1;
    if (depth === 0) return i + 1;
  }
  return text.length;
}

/** Splits a text at its commas, except at those inside brackets. */
function listed(text: string): string[] {
  const parts = [''];
  let depth = 0;
  for (const char of text) {
    if ('<([{'.includes(char)) depth += 1;
    if ('>)]}'.includes(char)) depth -= 1;
    if (char === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += char;
  }
  return parts.map((one) => one.trim()).filter(Boolean);
}

/**
 * Yields the entries of an Expo module's definition. For the entry `Function("play") { (player: AudioPlayer) in … }`, `kind`
 * is "Function", `given` contains `"play"`, and `body` is the text between the curly brackets.
 */
function* partsOf(text: string): Generator<{ kind: string; given: string[]; body?: string }> {
  const start = new RegExp(`\\b(${KINDS})\\s*(?:<[^()]*?>)?\\s*([({])`, 'g');
  for (let found = start.exec(text); found; found = start.exec(text)) {
    const open = start.lastIndex - 1;
    const behind = found[2] === '(' ? closing(text, open) : open;
    const given = found[2] === '(' ? listed(text.slice(open + 1, behind - 1)) : [];
    const [before] = /^\s*(?:Coroutine|SuspendBody|\.\w+)?\s*\{/.exec(text.slice(behind)) ?? [];
    const end = before ? closing(text, behind + before.length - 1) : behind;
    yield { kind: found[1]!, given, body: before && text.slice(behind + before.length, end - 1) };
    start.lastIndex = end;
  }
}

/**
 * Reads the definition of a module, or of one of its classes or views. Some definitions use a constant instead of a name in
 * quotation marks. `texts` contains the values of these constants.
 */
function describe(text: string, language: Language, texts: ReadonlyMap<string, string>): Definition {
  const result: Definition = { name: '', constructorTypes: [], functions: [], events: [], props: [], classes: [], views: [] };
  const word = (one = '') =>
    /^"(.*?)"/.exec(one)?.[1] ?? texts.get(one.replace(/^.*\./, '')) ?? one.replace(/::class(\.java)?|\.self/g, '');
  /**
   * Returns the types of the arguments that JavaScript passes. Parameters of the type `Promise` are left out, because Expo
   * itself passes them.
   */
  const typesOf = (body: string | undefined): Types => {
    if (body === undefined) return undefined;
    const parameters = (language.parameters.exec(body)?.[1] ?? '').replace(/\/\/.*$/gm, '');
    return listed(parameters)
      .map((one) => one.slice(one.indexOf(':') + 1).trim())
      .filter((type) => type !== 'Promise');
  };
  /**
   * Reads the definition of a class or view. The first parameter of each method is left out, because it is the object or view
   * itself, and not an argument that JavaScript passes.
   */
  const within = (body: string) => {
    const part = describe(body, language, texts);
    for (const one of part.functions) one.types = one.types?.slice(1);
    return part;
  };

  for (const { kind, given, body } of partsOf(text)) {
    const name = word(given[0]);
    if (kind === 'Name') result.name = name;
    else if (kind === 'Events') result.events.push(...given.flatMap((one) => listed(one.replace(/^\[|\]$/g, ''))).map(word));
    else if (kind.endsWith('Function')) result.functions.push({ name, isAsync: kind === 'AsyncFunction', types: typesOf(body) });
    else if (kind === 'Prop') result.props.push(name);
    else if (kind === 'PropGroup') result.props.push(...given.flatMap((one) => /"(\w+)"/.exec(one)?.[1] ?? []));
    else if (kind === 'Constructor') result.constructorTypes = typesOf(body);
    else if (kind === 'Class') result.classes.push({ ...within(body ?? ''), name });
    else if (kind === 'View') {
      const view = within(body ?? '');
      result.views.push({ ...view, name: view.name || name });
    }
  }
  return result;
}

/**
 * Reads the definitions of all Expo modules from their Kotlin or Swift source code. The simulated phone uses them, so that it
 * has only the functions of a real phone and refuses the same wrong arguments. The keys are the names of the modules.
 */
export function readDefinitions(os: Os): Map<string, Definition> {
  const language = LANGUAGES[os];
  const modules = new Map<string, Definition>();
  const packages = ['node_modules', 'node_modules/@expo'].flatMap((folder) =>
    readdirSync(folder).map((name) => join(folder, name, os)),
  );
  for (const folder of packages.filter((path) => /expo/.test(path) && existsSync(path))) {
    const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
    const code = files.filter((path) => path.endsWith(language.ending) && !/(^|\/)(tests?|androidTest)\//i.test(path));
    const texts = code.map((path) => readFileSync(join(folder, path), 'utf8'));
    const constants = texts.join('\n').matchAll(/\b(?:va[lr]|let)\s+(\w+)\s*(?::\s*String)?\s*=\s*"([^"]*)"/g);
    const named = new Map([...constants].map(([, name, text]) => [name!, text!]));
    for (const text of texts) {
      const start = language.definition.exec(text);
      if (!start) continue;
      const open = start.index + start[0].length - 1;
      const module = describe(text.slice(open + 1, closing(text, open) - 1), language, named);
      if (module.name && !modules.has(module.name)) modules.set(module.name, module);
    }
  }
  return modules;
}

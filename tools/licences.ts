import { readFileSync } from 'node:fs';

/** What the bundler tells of a package in the scripts. */
export interface Bundled {
    name: string;
    version: string;
    identifier?: string;
    text?: string;
}

/** Lies beside the scripts, so the bundler doesn't list it. */
const FONT = '@fontsource/noto-sans-sc';
/** Who holds the rights to packages under the MIT licence that come without its text. */
const HOLDERS: Readonly<Record<string, string>> = { 'qrcode-generator': 'Copyright (c) 2009 Kazuhiko Arase' };
const MIT = `\
Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`;

/** The licences of all that a release contains. `hasSample`: pictures and sounds of the sample world are among it. */
export function licences(scripts: readonly Bundled[], hasSample: boolean): string {
    const parts = scripts.map(({ name, version, identifier = '', text = textOf(name) }) => {
        return `## ${name} ${version} (${identifier})\n\n${text}\n`;
    });
    const font = readFileSync(`node_modules/${FONT}/LICENSE`, 'utf8').trim();
    const sample = hasSample ? [readFileSync('docs/credits.md', 'utf8').replace('# ', '## ')] : [];
    return ['# Licences\n', `## Noto Sans SC, the font\n\n${font}\n`, ...parts, ...sample].join('\n');
}

function textOf(name: string): string {
    const holder = HOLDERS[name];
    if (!holder) throw new Error(`${name} comes without the text of its licence: tools/licences.ts must add it.`);
    return `${holder}\n\n${MIT}`;
}

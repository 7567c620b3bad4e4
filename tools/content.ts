import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { FILES } from '../content/tables/files';

/** Names the front's files; what it names is the front's, wherever it lies. */
export const FRONT_CONFIG = 'resource/qufu_resource1/default.res.json';

/** Why the folder `content` can't be published as `version`, for whoever asked for that; '': it can. */
export function refusal(version: string, content: string): string {
    if (!/^[A-Za-z0-9][A-Za-z0-9.-]*$/.test(version))
        return 'Name a version of letters, digits, "." and "-": npm run build -- 1.4.0 [folder that holds resource/]';
    if (!content) return '';
    const data = path.join(content, 'resource/data');
    if (!existsSync(data)) return `There is no folder ${data}.`;
    const needed = [
        ...Array.from({ length: FILES.tableFiles }, (_, file) => `resource/${FILES.tables(file, version)}`),
        `resource/${FILES.mapPack(version)}`,
        'resource/default.res.json',
        FRONT_CONFIG,
    ];
    const missing = needed.filter(file => !existsSync(path.join(content, file)));
    if (!missing.length) return '';
    const others = readdirSync(data).flatMap(name => /^0config(.+)\.json$/.exec(name)?.[1] ?? []);
    return [
        `${content} has no whole game of version ${version}. It lacks:`,
        ...missing.map(file => `  ${file}`),
        ...(others.length && !others.includes(version) ? [`Its tables have the version ${others.join(', ')}.`] : []),
    ].join('\n');
}

import { UIType } from '#core/registries/UIType';
import { activityPageFiles, showTypeOf } from './activityPage';
import { growthPageFiles, isGrowth } from './growthPage';

const TYPES: Readonly<Record<string, unknown>> = UIType;

/**
 * The files of a new window by their names: its class, its skin unless others have it already, and its scene.
 * Without a ui type, here or in the registry, it is a page of a window with tabs.
 * `exists`: whether there is a skin of a name; `up`: the way to the folder of activities, for their pages;
 * `folder`: where it will lie.
 */
export function windowFiles(
    name: string,
    uiType: number,
    exists: (name: string) => boolean,
    up = '../',
    folder = '',
): Record<string, string> {
    if (showTypeOf(name)) return activityPageFiles(name, exists, up);
    const isWindow = uiType > 0 || name in TYPES;
    const scene = isWindow ? windowScene(name, uiType) : pageScene(name);
    if (!isWindow && isGrowth(folder)) return growthPageFiles(name, `${name}Skin`, scene);
    return {
        [`${name}.ts`]: classText(name, isWindow ? 'PopUpBase' : 'UIBase'),
        ...(!exists(`${name}Skin`) && {
            [`${name}Skin.xml`]: isWindow ? WINDOW : folder === 'hud/trackers' ? TRACKER : PAGE,
        }),
        [`${name}.scene.ts`]: scene,
    };
}

/** What must be added by hand before a new window can be seen; '': nothing. */
export function missingLine(name: string, uiType: number, folder: string): string {
    if (uiType > 0 && !(name in TYPES))
        return `Add "${name}: ${uiType}," to src/core/registries/UIType.ts: nothing opens it before.`;
    if (!/^activity\b/.test(folder) || uiType > 0 || name in TYPES || showTypeOf(name)) return '';
    return `The page of an activity? Remove these files, add it to src/core/registries/activityPages.ts, and begin anew.`;
}

const classText = (name: string, base: string): string => `\
import { skinned } from '#kit/skins/skinned';
import { ${base} } from '#ui/${base}';

export class ${name} extends skinned(${base}, '${name}Skin') {
    override refr(): void {
        super.refr();
    }
}
`;

const WINDOW = `\
<Skin width="940" height="600">
  <WindowFrame title="标题"/>
</Skin>
`;

const PAGE = `\
<Skin width="900" height="576">
  <PaperSheet left="10" right="10" top="6" bottom="6"/>
</Skin>
`;

const TRACKER = `\
<Skin width="197" height="188">
  <TrackerPage>
    <Label id="txt_state" style="track"/>
  </TrackerPage>
</Skin>
`;

const windowScene = (name: string, uiType: number): string => `\
import { uim } from '#core/late';
${name in TYPES ? "import { UIType } from '#core/registries/UIType';\n" : ''}import { windowScene } from '#main/gallery';

export default windowScene('${name}', {
    empty: () => void uim.show(${name in TYPES ? `UIType.${name}` : uiType}),
});
`;

const pageScene = (name: string): string => `\
import { inWindow, windowScene } from '#main/gallery';
import { ${name} } from './${name}';

export default windowScene('${name}', {
    empty: inWindow(() => new ${name}()),
});
`;

import { UIType } from '#core/registries/UIType';
import { activityPageFiles, showTypeOf } from './activityPage';
import { arrange, type KnownPart } from './arrange';
import { growthPageFiles, isGrowth } from './growthPage';
import views from './views.json';

/** What is known of a window before it is built. */
interface Plan {
    /** What it is to the player: window, dialog, page … */
    kind: string;
    uiType?: number;
    base?: string;
    /** Only if it is not the class's name and "Skin". */
    skin?: string;
    /** Kind of part -> the names of such parts. */
    parts?: Record<string, string>;
}

const PLANS: Record<string, Plan> = views;
/** Shows an item. */
const SLOT = 'BagEquipRender';
/** Bases that bring their own skin along and only want to know their tabs. */
const TABBED = ['PopCommon', 'TabCommon', 'TabHorCommon'];

/** How large a window is, where its parts go, and the frame around them, by its kind. */
interface Frame {
    width: number;
    height: number;
    /** Room between the edges and the parts. */
    edges: readonly [left: number, top: number, right: number, bottom: number];
    markup?: string;
    /** Parts that the frame has. */
    has?: readonly string[];
    text?: string;
    textUntil?: number;
}

const TABS: Frame = {
    width: 980,
    height: 640,
    edges: [20, 44, 60, 16],
    markup: 'TabFrame title="标题"',
    has: ['btn_close', 'txt_title', 'topBg', 'group_page'],
};
const DIALOG: Frame = {
    width: 640,
    height: 460,
    edges: [28, 56, 28, 16],
    markup: 'WindowFrame title="标题"',
    has: ['btn_close', 'txt_title'],
};
const FRAMES: Record<string, Frame> = {
    window: { ...DIALOG, width: 940, height: 600 },
    dialog: DIALOG,
    prompt: { ...DIALOG, width: 480, height: 320 },
    alert: { ...DIALOG, width: 480, height: 320 },
    tracker: { width: 250, height: 260, edges: [14, 44, 6, 6], markup: 'TrackerFrame title="标题" height="260"' },
    'npc dialog': {
        width: 460,
        height: 560,
        edges: [28, 64, 28, 16],
        markup: 'NpcFrame',
        has: ['btn_close', 'txt_name'],
        text: 'textPaper',
        textUntil: 218,
    },
};
/** A page, as it fits into a window with tabs. */
const PAGE: Frame = { width: 900, height: 576, edges: [10, 6, 10, 6] };

/**
 * The files of a new window by their names: its class, its skin unless others have it already, and its scene.
 * `exists`: whether there is a skin, or a class, of a name; `up`: the way to the folder of activities, for their pages;
 * `folder`: where it will lie.
 */
export function windowFiles(
    name: string,
    uiType: number,
    exists: (name: string) => boolean,
    up = '../',
    folder = '',
): Record<string, string> {
    const plan = PLANS[name] ?? { kind: uiType ? 'window' : 'page' };
    const { base = 'UIBase', skin = `${name}Skin`, parts } = plan;
    const slot = exists(SLOT) ? SLOT : 'Image source="slot"';
    if (showTypeOf(name)) return activityPageFiles({ name, skin, parts: partsOf(plan), slot, up }, exists);
    if (isGrowth(folder) && plan.kind === 'page' && base === 'UIBase' && !parts && !exists(skin))
        return growthPageFiles(name, skin, sceneText(name, 0));
    const isPlain = TABBED.includes(base) && !parts && !plan.skin;
    return {
        [`${name}.ts`]: isPlain ? tabbedText(name, base) : classText(name, base, skin),
        ...(!isPlain && !exists(skin) && { [`${skin}.xml`]: skinText(plan, slot) }),
        [`${name}.scene.ts`]: sceneText(name, uiType || (plan.uiType ?? 0)),
    };
}

const classText = (name: string, base: string, skin: string): string => `import { skinned } from '#kit/skins/skinned';
import { ${base} } from '#ui/${base}';

export class ${name} extends skinned(${base}, '${skin}') {
    override refr(): void {
        super.refr();
    }
}
`;

const tabbedText = (name: string, base: string): string => `import { ${base} } from '#ui/${base}';

export class ${name} extends ${base} {
    protected override readonly tabs = [{ title: '标题' }];
}
`;

const partsOf = ({ parts = {} }: Plan): KnownPart[] =>
    Object.entries(parts).flatMap(([kind, ids]) => ids.split(' ').map(id => ({ kind, id })));

function skinText(plan: Plan, slot: string): string {
    const { kind, base } = plan;
    const { width, height, edges, markup, has = [], ...more } = base === 'PopCommon' ? TABS : (FRAMES[kind] ?? PAGE);
    const [left, top, right, bottom] = edges;
    const area = { left, top, width: width - left - right, height: height - top - bottom, ...more };
    const placed = arrange(
        partsOf(plan).filter(({ id }) => !has.includes(id)),
        area,
        slot,
    );
    const lines = [...(markup ? [`<${markup}/>`] : []), ...placed].map(line => `  ${line}`);
    return [`<Skin width="${width}" height="${height}">`, ...lines, '</Skin>', ''].join('\n');
}

function sceneText(name: string, uiType: number): string {
    const [imports, open] = uiType
        ? [
              [
                  "import { uim } from '#core/late';",
                  ...(name in UIType ? ["import { UIType } from '#core/registries/UIType';"] : []),
              ],
              `() => void uim.show(${typeOf(name, uiType)})`,
          ]
        : [[], `inWindow(() => new ${name}())`];
    return [
        ...imports,
        `import { ${uiType ? '' : 'inWindow, '}windowScene } from '#main/gallery';`,
        ...(uiType ? [] : [`import { ${name} } from './${name}';`]),
        '',
        `export default windowScene('${name}', {`,
        `    empty: ${open},`,
        '});',
        '',
    ].join('\n');
}

const typeOf = (name: string, uiType: number): string => (name in UIType ? `UIType.${name}` : String(uiType));

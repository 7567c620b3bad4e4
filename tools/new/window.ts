import { UIType } from '#core/registries/UIType';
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
/** Kinds that stand alone and bring their frame along. */
const FRAMED = ['window', 'dialog', 'prompt', 'alert'];
/** Parts of every frame. */
const OF_FRAME = ['btn_close', 'txt_title'];

/** Kind of part -> its markup, after which the id follows. */
const MARKUP: Record<string, string> = {
    button: 'Button style="red" label="按钮"',
    label: 'Label style="text" text="文字"',
    image: 'Image source="gem"',
    list: 'List layout="vertical" gap="4"',
    'item slot': 'Image source="slot"',
    'check box': 'CheckBox label="选项"',
    'radio button': 'RadioButton label="选项"',
    rectangle: 'Rect width="100" height="20"',
    mask: 'Rect width="100" height="20"',
    scroller: 'Scroller width="200" height="100"',
    'text input': 'TextInput width="200"',
    progress: 'ProgressBar width="200"',
    slider: 'Slider width="200"',
    clip: 'MovieClip',
};

/** Parts stand in a table until somebody gives them their places. */
const [COLUMNS, ACROSS, DOWN] = [4, 210, 54];

/** The files of a new window by their names: its class, its skin unless others have it already, and its scene. */
export function windowFiles(name: string, uiType: number, hasSkin: (skin: string) => boolean): Record<string, string> {
    const plan = PLANS[name] ?? { kind: uiType ? 'window' : 'page' };
    const skin = plan.skin ?? `${name}Skin`;
    return {
        [`${name}.ts`]: classText(name, plan.base ?? 'UIBase', skin),
        ...(!hasSkin(skin) && { [`${skin}.xml`]: skinText(plan) }),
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

function skinText({ kind, parts = {} }: Plan): string {
    const isFramed = FRAMED.includes(kind);
    const names = Object.entries(parts).flatMap(([part, ids]) => ids.split(' ').map(id => ({ part, id })));
    const own = names.filter(({ id }) => !isFramed || !OF_FRAME.includes(id));
    const lines = own.map(({ part, id }, at) => {
        const place = `x="${40 + (at % COLUMNS) * ACROSS}" y="${70 + Math.floor(at / COLUMNS) * DOWN}"`;
        const [tag, ...values] = (MARKUP[part] ?? 'Group').split(' ');
        return `  <${[tag, `id="${id}"`, place, ...values].join(' ')}/>`;
    });
    const height = Math.max(400, 110 + Math.ceil(own.length / COLUMNS) * DOWN);
    const frame = isFramed ? ['  <WindowFrame title="标题"/>'] : [];
    return [`<Skin width="900" height="${height}">`, ...frame, ...lines, '</Skin>', ''].join('\n');
}

function sceneText(name: string, uiType: number): string {
    const scene = "import { scene } from '#kit/gallery/scene';";
    const [imports, steps] = uiType
        ? [
              [
                  "import { uim } from '#core/late';",
                  ...(name in UIType ? ["import { UIType } from '#core/registries/UIType';"] : []),
                  scene,
              ],
              [`uim.show(${typeOf(name, uiType)});`, `place.onDispose(() => uim.hide(${typeOf(name, uiType)}));`],
          ]
        : [[scene, `import { ${name} } from './${name}';`], [`place.addChild(new ${name}()).refr();`]];
    return [
        ...imports,
        '',
        'export default scene({',
        `    name: '${name}',`,
        '    states: {',
        '        empty(place) {',
        ...steps.map(step => `            ${step}`),
        '        },',
        '    },',
        '});',
        '',
    ].join('\n');
}

const typeOf = (name: string, uiType: number): string => (name in UIType ? `UIType.${name}` : String(uiType));

/** A part of a window that is known before the window is built. */
export interface KnownPart {
    id: string;
    /** Button, label, list … */
    kind: string;
}

interface Area {
    left: number;
    top: number;
    width: number;
    height: number;
}

export interface Room extends Area {
    /** Above this line there is only text. */
    textUntil?: number;
    /** The style of texts. */
    text?: string;
}

/** What a button usually says, by its name. */
const CAPTIONS: readonly (readonly [RegExp, string])[] = [
    [/sure|ok|agree/, '确定'],
    [/cancel|return/, '取消'],
    [/buy|gm/, '购买'],
    [/get|lq|reward|jl/, '领取'],
    [/up|upgrade|qh/, '升级'],
    [/go|qw|deliver/, '前往'],
    [/auto/, '自动'],
    [/one$/, '抽一次'],
    [/ten$/, '抽十次'],
    [/recharge|cz|pay/, '充值'],
    [/bag|warehouse/, '仓库'],
    [/compound|hecheng/, '合成'],
    [/rank/, '排行'],
    [/reset|refresh|sx/, '刷新'],
    [/select|xz/, '选择'],
    [/exit/, '退出'],
];
const TEXTS: readonly (readonly [RegExp, string])[] = [
    [/name/, '名称'],
    [/time/, '剩余时间：02:30'],
    [/cost|money|price|coin/, '1280'],
    [/count|num|times/, '次数：3/5'],
    [/lv|level/, '10级'],
    [/rank/, '排名：未上榜'],
    [/desc|tips|info/, '说明文字'],
];
const textOf = (texts: readonly (readonly [RegExp, string])[], id: string, usual: string): string =>
    texts.find(([names]) => names.test(id.toLowerCase()))?.[1] ?? usual;

/** Small buttons and signs that need no row of their own. */
const SIGNS: readonly (readonly [RegExp, string])[] = [
    [/^btn_(help|desc|lang|info|tips?\d*)$/, 'btn_help'],
    [/^(btn_add\d*|jiaBtn\d*)$/, 'btn_add'],
    [/^(btn_minus\d*|jianBtn\d*)$/, 'btn_minus'],
    [/^(btn_left|btn_l|arrow_left)$/, 'arrow_left'],
    [/^(btn_right|btn_r|arrow_right)$/, 'arrow_right'],
];
const PICTURES: readonly (readonly [RegExp, string])[] = [
    [/hint|red/, 'red_dot'],
    [/ylq|_lq/, 'com_txt_ylq'],
    [/cost|money|coin/, 'coin'],
    [/arrow_up|up$/, 'arrow_up'],
    [/arrow_down|down$/, 'arrow_down'],
    [/bar|jdt/, 'bar_gold'],
    [/title|banner|name/, 'title_band'],
];
const MARKUP: Record<string, string> = {
    'check box': 'CheckBox label="选项" height="30"',
    'radio button': 'RadioButton label="选项" height="30"',
    rectangle: 'Rect width="100" height="20" alpha="0.4"',
    mask: 'Rect width="100" height="20"',
    scroller: 'Scroller width="180" height="40"',
    'text input': 'TextInput width="180" height="36"',
    progress: 'ProgressBar width="180"',
    slider: 'Slider width="180"',
    clip: 'MovieClip',
};
const STAGE = /model|_mod|role|grp_eff|effgroup|grp_play/i;
const COST = /cost|pay/i;
const SLOTS = /reward|award|equip|item|get/i;

const [GAP, LINE, ROW, SLOT] = [10, 30, 62, 96];

/**
 * Gives every part a place: figures and lists in the middle, texts over them, costs below, buttons at the lower edge.
 * `slot`: the control that shows an item.
 */
export function arrange(parts: readonly KnownPart[], area: Room, slot: string): string[] {
    const lines: string[] = [];
    const rest = { ...area };
    const left = new Set(parts);
    const take = (kind: string | null, names = /./): KnownPart[] => {
        const found = [...left].filter(part => (!kind || part.kind === kind) && names.test(part.id));
        for (const part of found) left.delete(part);
        return found;
    };
    /** Cuts a strip off the free area. */
    const cut = (height: number, fromBelow = false): Area => {
        const top = fromBelow ? rest.top + rest.height - height : rest.top;
        if (!fromBelow) rest.top += height + GAP;
        rest.height = Math.max(0, rest.height - height - GAP);
        return { left: rest.left, top, width: rest.width, height };
    };
    const put = (tag: string, { id }: KnownPart, x: number, y: number, more = ''): void => {
        const [name, ...values] = tag.split(' ');
        lines.push(`<${[name, `id="${id}"`, ...values, `x="${x}" y="${y}"`, more].filter(Boolean).join(' ')}/>`);
    };
    /** Puts things side by side, in as many rows as they need. */
    const table = (
        all: readonly KnownPart[],
        column: number,
        height: number,
        tagOf: (part: KnownPart) => string,
    ): void => {
        const columns = Math.max(1, Math.floor(rest.width / column));
        for (let at = 0; at < all.length; at += columns) {
            const row = cut(height);
            all.slice(at, at + columns).forEach((part, index) => {
                put(tagOf(part), part, row.left + index * column, row.top + 4);
            });
        }
    };

    const signs = SIGNS.flatMap(([names, source]) => take(null, names).map(part => ({ part, source })));
    signs.forEach(({ part, source }, at) => {
        const tag = part.kind === 'image' ? 'Image' : 'Button';
        put(`${tag} source="${source}"`, part, area.left + area.width - 40 * (at + 1), area.top);
    });
    if (signs.length) cut(LINE);

    const buttons = take('button');
    for (let at = 0; at < buttons.length; at += 5) {
        const row = cut(ROW, true);
        const five = buttons.slice(at, at + 5);
        const width = Math.min(140, Math.floor((row.width - 4 * GAP) / five.length) - GAP);
        const start = row.left + Math.round((row.width - five.length * (width + GAP) + GAP) / 2);
        five.forEach((part, index) => {
            const tag = `Button style="${index === five.length - 1 ? 'red' : 'bronze'}" label="${textOf(CAPTIONS, part.id, '按钮')}"`;
            put(tag, part, start + index * (width + GAP), row.top + 9, `width="${width}"`);
        });
    }
    for (const part of take('group', COST)) {
        const row = cut(44, true);
        put('CostBar', part, row.left, row.top, `width="${row.width}"`);
    }

    const lists = take('list');
    const [main] = lists.filter(({ id }) => !SLOTS.test(id)).concat(lists);
    table(
        take('label'),
        220,
        LINE,
        ({ id }) => `Label style="${area.text ?? 'text'}" text="${textOf(TEXTS, id, '文字')}"`,
    );
    const lower = Math.max(0, (area.textUntil ?? 0) - rest.top);
    rest.top += lower;
    rest.height = Math.max(0, rest.height - lower);
    table(take('item slot'), 76, 76, () => slot);
    const [stage, ...groups] = take('group', STAGE).concat(take('group'));
    const pictures = take('image');
    const backgrounds = pictures.filter(({ id }) => /bg|back/i.test(id));
    for (const part of backgrounds) {
        const { left: x, top: y, width, height } = area;
        lines.unshift(
            `<Image id="${part.id}" source="box" x="${x}" y="${y}" width="${width}" height="${height}" alpha="0.5"/>`,
        );
    }
    const signsOf = pictures.filter(part => !backgrounds.includes(part));
    table(
        signsOf,
        110,
        40,
        ({ id }) => `Image source="${PICTURES.find(([names]) => names.test(id))?.[1] ?? 'gem'}" width="32" height="32"`,
    );
    table([...left], 220, 44, ({ kind }) => MARKUP[kind] ?? 'Group width="180" height="40"');
    table(groups, 220, 44, () => 'Group width="180" height="40"');

    for (const part of lists.filter(part => part !== main)) {
        const { left: x, top: y, width, height } = cut(SLOT, true);
        lines.push(`<ListBox x="${x}" y="${y}" width="${width}" height="${height}">`);
        lines.push(
            `  <List id="${part.id}" layout="horizontal" gap="8" left="10" right="10" verticalCenter="0"/>`,
            '</ListBox>',
        );
    }
    const { left: x, top: y, width, height } = rest;
    const half = stage && main ? Math.round(width * 0.42) : 0;
    if (stage && STAGE.test(stage.id) && height > 160)
        lines.push(`<ModelStage id="${stage.id}" x="${x}" y="${y}" width="${half || width}" height="${height}"/>`);
    else if (stage) put('Group', stage, x, y, `width="${half || width}" height="${height}"`);
    if (!main) return lines;
    const indent = half ? half + GAP : 0;
    const isSlots = SLOTS.test(main.id);
    lines.push(
        `<ListBox x="${x + indent}" y="${y}" width="${width - indent}" height="${height}">`,
        '  <Scroller left="8" right="8" top="8" bottom="8">',
        `    <List id="${main.id}" layout="${isSlots ? 'tiles" gap="8"' : 'vertical" gap="4" align="justify"'}/>`,
        '  </Scroller>',
        '</ListBox>',
    );
    return lines;
}

import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { playGame } from '../../../tests/harness/game';
import { title_type } from '../model/titleTypes';
import type { Cosplay_zb } from './Cosplay_zb';
import type { CosplayPop } from './CosplayPop';
import type { CosplayUpDialog } from './CosplayUpDialog';
import { allAttributes, attributesOf, levelText, looksOf, splitAttributes } from './looks';

const [ROBE, ARMOUR, TITLE] = [1101, 1102, 1001];
const [GOLD, PELT] = [499, 1002];
const [A_DAY, A_MINUTE] = [86_400_000, 61_000];
const [CLOTHES_LAYER, ROBE_MODEL] = [1, 1231];

js_gameVars.mobileUI = true;
const game = await playGame();
const tables = { title: { ...cm.title }, titlelevel: { ...cm.titlelevel } };

beforeEach(() => {
    Object.assign(cm, { title: { ...tables.title }, titlelevel: { ...tables.titlelevel } });
    gd.fame.titlePosInfo = [];
});

it('opens on the look of a card, and a tap on it takes it off and puts it on again, on the map too', () => {
    for (const look of [ROBE, ARMOUR, TITLE]) game.server.looks.give(game.role, look, 0);
    game.play(300);
    const window = uim.show(UIType.CosplayPop, new UIData(ROBE, title_type.cloth)) as CosplayPop;
    game.play(500);
    const page = window.page as Cosplay_zb;
    const shown = (): unknown[] =>
        page.list_render.items.source.map(item => (item as { config: { id: number } }).config.id);
    const worn = () => [gd.player.fashionId, game.own.animal?.getDataSet(CLOTHES_LAYER)?.model === ROBE_MODEL];
    const tap = (index: number): void => {
        const { x, y } = page.list_render.getCell(index)?.toStage(60, 90) ?? { x: 0, y: 0 };
        game.screen.tap(x, y);
        game.play(500);
    };
    expect([shown(), worn()]).toEqual([
        [ARMOUR, ROBE],
        [ARMOUR, false],
    ]);
    tap(1);
    expect([shown(), worn()]).toEqual([
        [ROBE, ARMOUR],
        [ROBE, true],
    ]);
    tap(0);
    expect(worn()).toEqual([0, false]);
});

it('lists a title that comes while it is open, until it ends', () => {
    const window = uim.show(UIType.CosplayPop, new UIData(TITLE, title_type.title)) as CosplayPop;
    const listed = (): number => {
        game.play(500);
        return (window.page as Cosplay_zb).list_render.items.length;
    };
    const { looks, clock } = game.server;
    const other = Object.values(cm.title).find(({ id, type }) => type === title_type.title && !gd.fame.titleDic[id]);
    const before = listed();
    looks.give(game.role, other?.id ?? 0, 1);
    const during = listed();
    looks.wear(game.role, TITLE);
    clock.startedAt += A_DAY;
    game.playUnseen(A_MINUTE);
    expect([during - before, listed() - before]).toEqual([1, 0]);
});

it('lists the worn look first, then what can rise, then the others by their order', () => {
    for (const id of [1, 2, 3, 4]) cm.title[id] = row('title', { id, type: title_type.pet, index: 10 - id });
    cm.titlelevel[1] = [row('titlelevel', { level: 1 }), row('titlelevel', { level: 2 })];
    gd.fame.updataTitleList([1, 2, 3, 4].map(titleId => ({ titleId, level: 1, timeout: 0 })));
    gd.fame.titlePosInfo = ['1#1'];
    gd.player.petId = 2;
    expect(looksOf(title_type.pet).map(({ id }) => id)).toEqual([2, 1, 4, 3]);
});

it.each([
    { slot: 0, gives: ['1#5'], level: '' },
    { slot: 2, gives: ['1#20'], level: 'Lv:12' },
    { slot: 3, gives: ['1#30'], level: 'Max' },
])('a look at slot level $slot gives $gives', ({ slot, gives, level }) => {
    const look = row('title', { id: 9, attribute: '1#5' });
    cm.titlelevel[9] = [1, 2, 3].map(n => row('titlelevel', { level: 10 + n, attribute: `1#${n}0` }));
    gd.fame.titlePosInfo = [`9#${slot}`];
    expect([attributesOf(look), levelText(9)]).toEqual([gives, level]);
});

it('adds up the wardrobe: of looks with a rank only the best of each type', () => {
    const look = (id: number, type: number, nbvalue: number, attribute: string): void => {
        cm.title[id] = row('title', { id, type, nbvalue, attribute });
    };
    look(1, 1, 3, '1#100');
    look(2, 1, 5, '1#10');
    look(3, 1, 0, '1#1|4#2|5#3');
    look(4, 0, 2, '5#1000');
    gd.fame.updataTitleList([1, 2, 3, 4].map(titleId => ({ titleId, level: 1, timeout: 0 })));
    expect(splitAttributes(allAttributes())).toEqual(['1#11', '4#2|5#1003']);
});

it('raises a look as far as its price and its conditions allow', () => {
    const { role, bag } = game.role;
    if (!(ROBE in role.looks)) game.server.looks.give(game.role, ROBE, 0);
    role.coins[GOLD] = 400;
    bag.give(PELT, 3, true);
    game.server.bagChanged(game.role, 1);
    game.server.looks.tell(game.role);
    game.play(500);
    const view = uim.show(UIType.CosplayUpDialog, new UIData(ROBE)) as CosplayUpDialog;
    game.play(500);
    expect([view.txt_level.text, view.btn_up.visible]).toEqual(['Lv:1', true]);
    const { x, y } = view.btn_up.toStage(60, 20);
    game.screen.tap(x, y);
    game.play(500);
    expect([view.txt_level.text, view.btn_up.visible, bag.total(PELT)]).toEqual(['Lv:2', false, 0]); // the next one asks for level 8
    uim.hide(UIType.CosplayUpDialog);
});

import { EventBoundary } from 'pixi.js';
import { vi } from 'vitest';
import { late, uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UILayer, UIType } from '#core/registries/UIType';
import { Vars } from '#core/Vars';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { MovieClip } from '#kit/MovieClip';
import { RadioButton } from '#kit/RadioButton';
import type { Container } from '#platform/display';
import { host } from '#platform/host';
import { log } from '#platform/log';
import { stage } from '#platform/stage';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { isBuilt } from '#ui/classes';
import { FIRST_WINDOW } from '#ui/manager/ranges';
import { PopCommon } from '#ui/PopCommon';
import { TipsManager } from '#ui/tips/TipsManager';
import { items } from '../../content/tables/items/items';
import type { GameServer } from '../../practice/game/GameServer';
import type { Role } from '../../practice/game/Role';
import { Bag } from '../../practice/game/role/Bag';
import { playGame } from './game';

const [LEVEL, FORTUNE, CELLS, FREE_CELLS, MANY] = [30, 50_000_000, 600, 100, 20];
/** From here on lie views of the front and the loader, which open by themselves. */
const AFTER_WINDOWS = 2000;
/** Players have more than one window open: this one lies behind each of the others. */
const BEHIND = UIType.SystemSetPop;
/** Cells of one list that are tapped; tabs are all tapped. */
const CELLS_OF_A_LIST = 4;
const MOST_TAPS = 100;
const FINGER = { id: 2 };
/** They do nothing once a count or a list has come to its end, or while the dice roll. */
const AT_THEIR_END = /^(btn_(left|right|minus|plus|max|cancel|lingfu)\d*|jianBtn|jiaBtn)$/;

/** Somebody who has seen everything: a high level, gear on every part of the body, money, and one of each thing. */
function growUp(role: Role, { data, saves }: GameServer): void {
    role.level = LEVEL;
    role.bagCells = CELLS;
    const bag = new Bag(role, { item: data.item, newId: () => saves.newId() });
    for (const id of Object.keys(items).map(Number)) {
        const item = data.item(id);
        if (!item) continue;
        const fits = [0, role.career].includes(item.career) && [0, role.sex].includes(item.sex) && item.level <= LEVEL;
        if (item.kind === 'currency') role.coins[id] = FORTUNE;
        else if (item.slot && fits && !role.worn[item.slot])
            role.worn[item.slot] = { lid: saves.newId(), itemId: id, count: 1, bound: true, cell: 0 };
        else if (fits && (item.section || bag.free > FREE_CELLS))
            bag.add({ itemId: id, count: item.slot ? 1 : MANY, bound: true });
    }
}

export function* shown(control: Control, without: readonly Control[] = []): Generator<Control> {
    if (!control.visible || !control.alpha || without.includes(control)) return;
    yield control;
    if (control instanceof Group) for (const child of control.children) yield* shown(child, without);
}

/** What a player would see change, but for clocks and counts. */
function look(without: readonly Control[]): string {
    const tell = (control: Control): string => {
        if (control instanceof Label) return control.text.replace(/[\d:]+/g, '');
        if (control instanceof Image) return control.source + Math.sign(control.scaleY); // arrows turn over
        if (control instanceof ItemRenderer) return `${control.itemIndex} ${control.selected}`;
        if (control instanceof Button) return `${control.selected}`;
        return control instanceof MovieClip ? 'clip' : '';
    };
    const layers = [
        ...new Set([...Object.values(UIType), ...Object.values(UILayer)].map(type => baseLayer.getLayerByUIType(type))),
    ];
    return layers.flatMap(layer => [...shown(layer, without)].map(tell)).join('|');
}

const nameIn = (parent: Control, child: Control): string | undefined =>
    Object.keys(parent).find(key => key !== 'page' && key !== 'basePop' && Reflect.get(parent, key) === child);

/** Where a control stands in its window, told in a way that is the same when the window opens again. */
function pathOf(control: Control, view: Control): string {
    const path: string[] = [];
    for (let part = control; part !== view && part.parent; part = part.parent) {
        let name: string | undefined;
        for (let around: Control | null = part.parent; around && !name; around = around.parent) {
            name = nameIn(around, part);
            if (around === view) break;
        }
        const { name: kind } = part.constructor;
        const at =
            part instanceof ItemRenderer && !name
                ? Math.min(part.itemIndex, /Tab|Radio/.test(kind) ? 99 : CELLS_OF_A_LIST)
                : '';
        path.unshift(`${name ?? kind.replace(/\$\d+$/, '')}${at}`);
    }
    return path.join('/');
}

/** Whether it belongs to the page of the chosen tab. */
function isOnPage(control: Control, view: Control): boolean {
    const pages = [Reflect.get(view, 'page'), Reflect.get(view, 'basePop')];
    let part: Control | null = control;
    while (part && !pages.includes(part)) part = part.parent;
    return part !== null;
}

/** Buttons that can be pressed now: in view, under nothing else, and not chosen already. */
function buttonsOf(view: Control): Button[] {
    const boundary = new EventBoundary(stage.root);
    const isOnTop = (button: Control): boolean => {
        const { x, y } = button.toStage(button.width / 2, button.height / 2);
        if (x < 0 || y < 0 || x >= stage.width || y >= stage.height) return false;
        let hit: Container | null = boundary.hitTest(x, y);
        while (hit && hit !== button.view) hit = hit.parent;
        return hit !== null;
    };
    return [...shown(view)].filter(
        (one): one is Button =>
            one instanceof Button && one.enabled && !(one instanceof RadioButton && one.selected) && isOnTop(one),
    );
}

/** The windows that open by number, without those that come only with what they show. */
export const windowTypes = (needData: readonly number[]): [name: string, type: number][] =>
    Object.entries(UIType).filter(
        ([name, type]) => type >= FIRST_WINDOW && type < AFTER_WINDOWS && !needData.includes(type) && isBuilt(name),
    );

type Game = Awaited<ReturnType<typeof playGame>>;

/** More cells than anybody walks while a tap is looked at. */
const JOURNEY = 8;
/**
 * Whoever sets off from them looks for the next place there; all others leave the view free. Closing leads nowhere, but
 * the battle that was sought in another window may begin meanwhile.
 */
const STAYS_OPEN = /BossShiJieView|LingBaoShaiWangMapPanel|DailyStronger|btn_close$/;

/** A player who has come far, in a guild, with nothing left that comes by itself. */
export async function playFar(options: Parameters<typeof playGame>[0] = {}): Promise<Game> {
    const game = await playGame({ ...options, prepare: growUp });
    Vars.debug = true; // purchases for money are told instead of leaving the page
    game.server.guilds.found(game.role, '桃园义社', true, 1);
    game.playUnseen(20_000, 100);
    uim.hide(UIType.KuafuNotice); // greets whoever comes at such a level
    return game;
}

/** Opens windows one after another in the practice world, and taps each of their buttons once. */
export function tapper(game: Game) {
    let requests = 0;
    const { fetch } = globalThis;
    globalThis.fetch = (...args) => {
        requests++;
        return fetch(...args);
    };
    Object.assign(host, { copy: async () => true }); // a page's own
    const notices = vi.spyOn(late.ncm, 'err'); // the same one may stand there already
    game.sent.length = 0;
    game.playUnseen(20_000, 100);
    const home = { ...game.role.role };
    const usual = new Set(game.sent.map(([id]) => id));
    const types = [...new Set(Object.values(UIType))];
    const open = (): number[] => types.filter(type => uim.getUI(type));
    for (const type of open()) if (type >= FIRST_WINDOW) uim.hide(type); // some came by themselves
    /** The main screen, on which much moves at all times. */
    const main = open();
    const screens = main.flatMap(type => uim.getUI(type) as Control);

    const goBack = (): void => {
        for (const alert of [...AlertDlgManager.ins.all]) alert.closeUI();
        TipsManager.Instance.closeTip();
        for (const type of open()) if (!main.includes(type)) uim.hide(type);
        late.freePlayer(); // he may still be on his way
        game.role.hp = game.role.maxHp;
        if (game.role.role.map === home.map) return;
        game.server.world.moveTo(game.role, home.map, home.x, home.y);
        game.playUnseen(400, 50);
    };

    /** Taps a button, and tells whether anything comes of it: something to see, a notice, or a request. */
    const answers = async (button: Button): Promise<boolean> => {
        const before = look(screens);
        const alerts = AlertDlgManager.ins.all.length;
        game.sent.length = requests = 0;
        notices.mockClear();
        const { x, y } = button.toStage(button.width / 2, button.height / 2);
        game.screen.tap(x, y, FINGER);
        game.screen.frame();
        const isSeen = look(screens) !== before || AlertDlgManager.ins.all.length !== alerts;
        await new Promise(resolve => setImmediate(resolve)); // requests of the page are sent in between
        game.playUnseen(400, 50);
        const isTold = notices.mock.calls.length > 0 || requests > 0 || game.sent.some(([id]) => !usual.has(id));
        return isSeen || isTold || look(screens) !== before;
    };

    /** Answers what is wrong with a window. */
    return async (type: number): Promise<string[]> => {
        const line = log.lines.length;
        const tapped = new Set<string>();
        const dead: string[] = [];
        let tab = 0;
        const show = (): Control | undefined => {
            if (!uim.getUI(type)) {
                goBack();
                uim.show(BEHIND);
                uim.show(type);
                const window: Control | undefined = uim.getUI(type);
                if (window instanceof PopCommon && window.radioName[tab] && tab !== window.currSelectRadioIndex)
                    window.onRadioSelected(tab);
                game.playUnseen(200, 50);
            }
            return uim.getUI(type);
        };
        const first = show();
        const isEmpty = !first || ![...shown(first)].some(one => one instanceof Label && one.text.trim());
        for (let view = first; view && tapped.size < MOST_TAPS; view = show()) {
            const own = view;
            const left = buttonsOf(own).filter(one => !tapped.has(pathOf(one, own)));
            // the tabs come last, since nothing leads back to them
            const button = left.find(one => isOnPage(one, own)) ?? left[0];
            if (!button) break;
            if (own instanceof PopCommon) tab = own.currSelectRadioIndex;
            const path = pathOf(button, own);
            tapped.add(path);
            const { map, x, y } = game.role.role;
            const windows = open().filter(one => !main.includes(one));
            const isAtEnd = AT_THEIR_END.test(path.split('/').at(-1) ?? '');
            // a second tap, as players do where something still moved
            if (!(await answers(button)) && !isAtEnd && !(await answers(button)))
                dead.push(`${path} (${button.label}) does nothing`);
            const place = game.role.role;
            const isElsewhere = place.map !== map || Math.hypot(place.x - x, place.y - y) > JOURNEY;
            const staying = windows.filter(one => uim.getUI(one));
            if (isElsewhere && staying.length && !STAYS_OPEN.test(path))
                dead.push(`${path} (${button.label}) leads away and leaves ${staying} over the place`);
            for (const other of open()) if (!windows.includes(other) && !main.includes(other)) uim.hide(other);
            for (const alert of [...AlertDlgManager.ins.all]) alert.closeUI();
            TipsManager.Instance.closeTip();
        }
        goBack();
        const errors = log.lines.slice(line).filter(text => /^\w*Error: | is missing$/.test(text));
        return [...(isEmpty ? ['says nothing'] : []), ...dead, ...errors];
    };
}

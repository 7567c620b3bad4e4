import { expect, it } from 'vitest';
import { pageOf } from '#activity/framework/pageOf';
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { stage } from '#platform/stage';
import { PopCommon } from '#ui/PopCommon';
import { TabCommon } from '#ui/TabCommon';
import type { TabItem } from '#ui/tabs/TabItem';
import type { UIBase } from '#ui/UIBase';
import { STATE, taskBean } from '../practice/game/tasks/progress';
import { playFar, shown, windowTypes } from './harness/tapAll';
import { NEED_DATA } from './taps';

/** What may be told otherwise when it is opened anew, by "window tab,tab". */
const MAY_DIFFER: readonly RegExp[] = [
    /^(OtherRole\w*|RankPop|等级竞技) /, // rankings and other players, as they were when somebody looked
    /^(UnionPop 1|DianFengYaoQingPop )/, // levels of members, which the server tells when it is asked
    /^(PaimaiPop 0|BlackMarketPanel )/, // an auction that is over stays on the page that the player looks at
    /^LingBaoMapPop 0/, // begins with the best map that is open
    /^FriendPop 0/, // the letter that the player reads stays
    /^进阶之路 /, // a light comes and goes
    /^AutoPatrolDialog2 /, // counts from the moment when it was opened
];

const [DAY, EVENING, MINUTE] = [86_400_000, 2000, 61_000];
/** Most of what opens with a level does so between these. */
const [LOW, HIGH] = [7, 12];
const [COIN, AT_ONCE] = [12_345, 40];
const TIMES = /\d+(?=[:天时分秒])|(?<=:)\d+/g;
const PAGE = { width: 900, height: 576 };

/** Something to open: a window with one of its tabs, which may have tabs of their own, or the page of an activity. */
interface Place {
    readonly name: string;
    /** What can be open only once at a time. */
    readonly owner: unknown;
    open(): Control | undefined;
    close(view: Control | undefined): void;
}

/** Words, pictures, and what can't be pressed. */
function says(view: Control): string[] {
    const parts = [...shown(view)].map(one => {
        if (one instanceof Label) return one.text.replace(TIMES, '0');
        if (one instanceof Image) return `${one.source}`;
        return one instanceof Button && !one.enabled ? `${one.label} (off)` : '';
    });
    return parts.filter(Boolean);
}

/** What the first list has more of than the second. */
function without(list: readonly string[], other: readonly string[]): string[] {
    const left = [...other];
    return list.filter(entry => {
        const at = left.indexOf(entry);
        if (at >= 0) left.splice(at, 1);
        return at < 0;
    });
}

/** Opens a window with these tabs; `found` hears of the others that it has then. */
function openWindow(type: number, tabs: number[], found: (tabs: number[]) => void): Control | undefined {
    uim.show(type);
    const window: Control | undefined = uim.getUI(type);
    let host: unknown = window;
    for (let at = 0; host instanceof PopCommon || host instanceof TabCommon; host = host.page, at++) {
        const { currSelectRadioIndex: chosen, radioList } = host;
        const wanted = tabs[at];
        if (wanted === undefined) {
            for (const { value } of (radioList?.items.source ?? []) as TabItem[])
                if (value !== chosen) found([...tabs, value]);
            tabs.push(chosen);
        } else if (wanted !== chosen) host.onRadioSelected(wanted);
    }
    return window;
}

/** Takes each `of`th window and page, from the `first` one on, and lets news come while many of them are open. */
export const newsShare = async (first: number, of: number): Promise<void> => {
    const game = await playFar({ hasTasks: true });
    const { server } = game;
    stage.root.visible = false; // to draw it would take most of the time
    const products = Object.keys(cm.recharge).map(Number);
    const waiting: Place[] = [];
    const pages = Object.assign(new Group(), PAGE);
    baseLayer.getLayerByUIType(0).addChild(pages);

    const addWindow = (name: string, type: number, tabs: number[]): void => {
        waiting.push({
            get name() {
                return `${name} ${tabs}`;
            },
            owner: type,
            open: () => openWindow(type, tabs, other => addWindow(name, type, other)),
            close: () => uim.hide(type),
        });
    };

    const addPage = (row: Row<'activitys'>, Page: new () => UIBase): void => {
        waiting.push({
            name: `${row.name} ${row.id}`,
            owner: row,
            open() {
                if (!ActivityTimeUtil.checkActivityState(row)) return undefined;
                const page = Object.assign(new Page(), { left: 0, right: 0, top: 0, bottom: 0 });
                pages.addChild(page);
                page.show(new UIData(row, 0));
                return page;
            },
            close: page => (page as UIBase | undefined)?.preDis(),
        });
    };

    const pay = (product: number): void => {
        server.payments.order(game.role, product);
        server.payments.paid(Object.keys(server.saves.orders).at(-1) ?? '');
    };

    const setLevel = (level: number): void => {
        const { role, session } = game.role;
        Object.assign(role, { level, exp: 0 });
        session.send(8004, { uid: role.uid, curLevel: level, levelPower: 0 });
        game.play(500, 250);
    };

    const beginTasks = (): void => {
        for (const progress of Object.values(game.role.role.tasks)) progress.state = STATE.accepted;
        server.tasks.show(game.role);
    };

    const finishTasks = (): void => {
        const { lines, guilds } = server.data;
        const tasks = new Map(
            [...lines.values(), guilds.tasks.map(({ task }) => task)].flat().map(one => [one.id, one]),
        );
        for (const progress of Object.values(game.role.role.tasks)) {
            progress.state = STATE.done;
            game.role.session.send(102001, taskBean(game.role, progress, tasks.get(progress.id)));
        }
    };

    /** A new day begins, the player rises, gets richer, finds one more of each thing, buys something, and has done his tasks. */
    const bringNews = (): void => {
        const midnight = new Date(server.date).setHours(0, 0, 0, 0) + DAY;
        server.clock.startedAt += midnight - EVENING - server.date;
        game.play(MINUTE, 4000); // with longer frames the page would have slept
        const { role, bag } = game.role;
        while (role.level < HIGH) {
            const { experience } = server.data.growth(role.career, role.level);
            server.growth.gain(game.role, experience - role.exp);
        }
        for (const coin of Object.keys(role.coins)) bag.give(Number(coin), COIN, false);
        const things = new Set(bag.things.map(({ itemId }) => itemId));
        for (const id of things) if ((server.data.item(id)?.stack ?? 1) > 1) bag.give(id, 1, true);
        server.bagChanged(game.role, 0);
        const product = products.shift() ?? 0;
        products.push(product);
        pay(product);
        game.play(2000, 250);
        finishTasks(); // by itself: with a new level or day the whole list is told
        game.play(500, 250);
    };

    /** The next places that can be open together. */
    const take = (): Place[] => {
        const places = new Map<unknown, Place>();
        for (const place of waiting)
            if (places.size < AT_ONCE && !places.has(place.owner)) places.set(place.owner, place);
        for (const place of places.values()) waiting.splice(waiting.indexOf(place), 1);
        return [...places.values()];
    };

    /** Opens places, lets something happen, and answers what each of them says then; a result may have closed by itself. */
    const listen = (places: readonly Place[], happens = (): void => {}): (string[] | undefined)[] => {
        const views = places.map(place => place.open());
        game.play(1000, 250);
        happens();
        const told = views.map(view => (view?.parent ? says(view) : undefined));
        for (const [at, place] of places.entries()) place.close(views[at]);
        game.play(200, 100);
        return told;
    };

    for (const row of Object.values(cm.activitys)) {
        const Page = pageOf(row);
        if (Page) addPage(row, Page); // first, since they end with the days
    }
    for (const [name, type] of windowTypes(NEED_DATA)) addWindow(name, type, []);
    waiting.splice(0, waiting.length, ...waiting.filter((_, at) => at % of === first));
    for (const group of new Set(Object.values(cm.activitys).map(row => row.group))) ActivityModel.ins().send3(group);
    products.forEach(pay);

    it('an open window says what a newly opened one says', () => {
        const stale: object[] = [];
        while (waiting.length) {
            setLevel(LOW);
            beginTasks();
            const places = take();
            const before = listen(places, bringNews);
            const now = listen(places);
            places.forEach(({ name }, at) => {
                const [old, fresh] = [before[at], now[at]];
                if (!old || !fresh || MAY_DIFFER.some(one => one.test(name))) return;
                const [only, instead] = [without(old, fresh), without(fresh, old)];
                if (only.length || instead.length) stale.push({ name, only, instead });
            });
        }
        expect(stale).toEqual([]);
    });
};

import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { checkLinkOpen2 } from '#core/gating/links';
import { checkOpenLevel } from '#core/gating/openLevel';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { Vars } from '#core/Vars';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { List } from '#kit/lists/List';
import { RadioButton } from '#kit/RadioButton';
import { stage } from '#platform/stage';
import { ActiveButton } from '../src/activity/buttons/ActiveButton';
import { listActivities } from '../src/activity/framework/listActivities';
import type { H5HomeUIDownCtrl } from '../src/hud/bars/H5HomeUIDownCtrl';
import { playFar, shown } from '../tests/harness/tapAll';

const [A_DAY, A_MINUTE] = [86_400_000, 60_000];
/** The channel of the practice world's own page. */
const OWN_CHANNEL = 100;
const FUNDS = 52;
/** The talk of people who open windows, and the kind of links that do so. */
const [SERVICE_TALK, WINDOW] = [7, 1];

const DOTS: readonly unknown[] = ['actbtn_hint', 'h_hint', 'hint'];
const OVER = /已(经)?结束/;
const NOTHING_TO_BUY = /暂无(商品|拍品|可(购买|兑换|回收))|没有可兑换|全部售出|货架已空/;
/** Longer texts are rules, which may speak of the end. */
const SHORT = 25;
const MOST_TABS = 60;
/** What opens no window; and the bag, whose boxes may lie on a page that is still closed. */
const FOLDS = /更多|背包/;
/** These may be over or empty: a fund pays on after its sale, the league has its days in each month, and guild mates sell or don't. */
const EXCUSED = /投资(剩余)?时间|巅峰联赛|行会拍卖/;

Vars.qudao = OWN_CHANNEL;
const game = await playFar();
const types = [...new Set(Object.values(UIType))];
const openTypes = (): number[] => types.filter(type => uim.getUI(type));

const hasDot = (control: Control): boolean =>
    [...shown(control)].some(one => one instanceof Image && DOTS.includes(one.source));
/** What a dot may lead to: another one, or a reward to claim. */
const hasCause = (window: Control): boolean =>
    hasDot(window) || [...shown(window)].some(one => one instanceof Button && one.enabled && /领\s*取/.test(one.label));

/** The tabs of a window and of its pages, each named with those that lead to it. */
function tabsOf(window: Control): [name: string, tab: RadioButton][] {
    const path: string[] = [];
    const groups = new Set([...shown(window)].flatMap(one => (one instanceof RadioButton ? one.group : [])));
    const nameOf = ({ label, name, value }: RadioButton): string => (label || name || `${value}`).replace(/\s/g, '');
    return [...groups].flatMap(({ buttons, selection }) => {
        const tabs = buttons.map((tab): [string, RadioButton] => [[...path, nameOf(tab)].join(' > '), tab]);
        if (selection) path.push(nameOf(selection));
        return tabs.filter(([, tab]) => tab.enabled);
    });
}

/** What is wrong with what a window shows now. */
function faultsOf(window: Control): string[] {
    const parts = [...shown(window)];
    const texts = parts.flatMap(one => (one instanceof Label && one.text.trim() ? one.text.trim() : []));
    const isEmpty = texts.length < 2 && !parts.some(one => one instanceof List && one.items.length > 0);
    const wrong = texts.filter(text => (text.length < SHORT && OVER.test(text)) || NOTHING_TO_BUY.test(text));
    return isEmpty ? ['says nothing'] : wrong;
}

/** Looks through the tabs of a window; `calls`: a red dot has led there. */
function lookThrough(type: number, calls: boolean, most: number): string[] {
    const faults = new Set<string>();
    const seen = new Set<string>();
    let [looked, isExplained] = [0, !calls];
    for (let window = uim.getUI(type); window; window = uim.getUI(type)) {
        const tabs = tabsOf(window);
        const chosen = tabs.flatMap(([name, tab]) => (tab.selected ? name : []));
        for (const name of chosen) seen.add(name);
        for (const fault of faultsOf(window)) faults.add(`${chosen.at(-1) ?? ''}: ${fault}`);
        isExplained ||= hasCause(window);
        const [name, tab] = tabs.reverse().find(([other]) => !seen.has(other)) ?? [];
        if (!name || !tab || ++looked > most) break;
        seen.add(name);
        tab.group.choose(tab);
        game.play(100, 50);
    }
    return [...faults, ...(isExplained ? [] : ['calls for nothing'])];
}

/** Those of activities, also in the box for which the screen has no room, and all others that call. */
function* buttonsOf(control: Control): Generator<Button> {
    if (control instanceof ActiveButton || (control instanceof Button && control.visible && hasDot(control)))
        yield control;
    else if (control instanceof Group) for (const child of control.children) yield* buttonsOf(child);
}

/** What townsfolk open, as far as it is open to the player. */
const services = (): [name: string, link: string][] =>
    Object.values(cm.npc).flatMap(({ dialog, name, button, param }) => {
        if (dialog !== SERVICE_TALK) return [];
        const labels = String(button).split('&');
        const links = String(param).split('&');
        return links.flatMap((link, at): [string, string][] => {
            const [kind, type = 0, tab = 0] = readNumbers(link);
            return kind === WINDOW && checkOpenLevel(type, tab) ? [[`${name}, ${labels[at]}`, link]] : [];
        });
    });

/** Buys all funds that are on sale. */
function buyFunds(): number[] {
    const funds = listActivities(FUNDS, false).flatMap(({ id, showGroup }) => [id, ...readNumbers(showGroup)]);
    return funds.filter(id => {
        const product = cm.activitytouzi[id]?.[0]?.recharge;
        if (product) game.pay(product);
        return product;
    });
}

it('leads to nothing that is over or empty, calls for nothing without a cause, and pays what it has sold, day after day', () => {
    const main = openTypes().filter(type => type < UIType.MengZhuLingPop);
    const windows = (): number[] => openTypes().filter(type => !main.includes(type));
    const look = (name: string, open: () => void, calls = false, tabs = MOST_TABS): string[] => {
        for (const type of windows()) uim.hide(type);
        open();
        game.play(200, 50);
        const faults = windows().length ? windows().flatMap(type => lookThrough(type, calls, tabs)) : ['opens nothing'];
        return faults.filter(fault => !EXCUSED.test(name + fault)).map(fault => `${name} > ${fault}`);
    };
    const tap = ({ view }: Button): void => {
        const event = { pointerId: 9, global: { x: 0, y: 0 }, target: view, stopPropagation() {} };
        view.emit('pointertap', event as never); // many lie in a box or behind the keys, wherever that is open
    };

    stage.root.visible = false; // nobody looks at the pictures
    const found: Record<number, string[]> = {};
    let [today, funds]: [number, number[]] = [1, []];
    tap((uim.getUI(UIType.H5HomeUIDownCtrl) as H5HomeUIDownCtrl).btn_toggle); // the windows' buttons in place of the keys
    for (const day of [1, 8, 15, 30, 100]) {
        game.server.clock.startedAt += (day - today) * A_DAY;
        today = day;
        game.play(A_MINUTE + 2000, 100);
        const buttons = main.flatMap(type => [...buttonsOf(uim.getUI(type) as Control)]);
        const listed = listActivities(FUNDS, false).flatMap(({ id, showGroup }) => [id, ...readNumbers(showGroup)]);
        found[day] = [
            ...buttons
                .filter(({ label }) => label && !FOLDS.test(label))
                .flatMap(button => look(button.label, () => tap(button), hasDot(button))),
            ...services().flatMap(([name, link]) => look(name, () => checkLinkOpen2(link), false, 0)),
            ...look('商城', () => uim.show(UIType.StorePop)),
            ...funds
                .filter(id => !listed.includes(id))
                .map(id => `${cm.activitys[id]?.name}: sold, and gone before it has paid`),
        ];
        funds = day === 8 ? buyFunds() : [];
    }
    expect(found).toEqual({ 1: [], 8: [], 15: [], 30: [], 100: [] });
});

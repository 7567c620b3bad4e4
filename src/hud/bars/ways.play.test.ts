/*
 * Opens every suggestion that `openWays` gives for a layout and collects those whose window shows
 * no visible hint picture, neither on its page nor on the selected tab. The list collected must be
 * empty.
 */
import { expect, it } from 'vitest';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import type { PopCommon } from '#ui/PopCommon';
import { TabButton } from '#ui/tabs/TabButton';
import { playFar } from '../../../tests/harness/tapAll';
import { openWays } from './upgrades';

/**
 * Matches pictures whose name ends in `hint` or contains `red_dot` anywhere.
 */
const DOTS = /hint$|red_dot/;
const game = await playFar();

/**
 * A hidden group ends the search for everything inside it, so a dot counts only if all groups
 * above it are visible too.
 */
function calls(control: Control): boolean {
    if (!control.visible) return false;
    if (control instanceof Image) return DOTS.test(control.source);
    return control instanceof Group && control.children.some(calls);
}

it.each(['touch', 'mouse'] as const)('leads whoever plays by %s only to pages with something to do', layout => {
    const ways = openWays(layout);
    expect(ways.length).toBeGreaterThan(25);
    const idle = ways.filter(({ link }) => {
        const uiType = Number(link.split('#')[1]);
        Logic.checkLinkOpen2(link);
        game.playUnseen(300, 100);
        const window = uim.getUI(uiType) as PopCommon | undefined;
        const tab = window?.radioList?.cells.find(cell => cell instanceof TabButton && cell.radio.selected);
        // A window that did not open counts as idle; one without a page is searched whole.
        const isIdle = !window || ![window.page ?? window, ...(tab ? [tab] : [])].some(calls);
        uim.hide(uiType);
        return isIdle;
    });
    expect(idle).toEqual([]);
});

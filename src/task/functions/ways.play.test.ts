import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { log } from '#platform/log';
import { playFar } from '../../../tests/harness/tapAll';
import { isButtonShown } from '../../activity/buttons/isButtonShown';

const WINDOW = '1';
const SERVICES = 7;
const game = await playFar();

/** Everything in the sample world that leads to a window: who or what offers it, its name, the link. */
const ways: [where: string, name: string, link: string][] = [
    ...Object.values(cm.npc).flatMap(({ name, dialog, button, param }) => {
        const labels = String(button).split('&');
        const links = dialog === SERVICES ? String(param).split('&') : [];
        return links.map((link, at): [string, string, string] => [name, labels[at] ?? '', link]);
    }),
    ...Object.values(cm.activebuttons)
        .filter(isButtonShown)
        .map(({ name, data }): [string, string, string] => ['the main screen', name, `${WINDOW}#${data}`]),
    ...Object.values(cm.stronger).map(({ name, link }): [string, string, string] => [
        'the manual',
        name,
        String(link).replaceAll('|', '#'),
    ]),
];

it.each(ways.filter(([, , link]) => /^1#\d/.test(link)))('%s leads to %s', (_where, _name, link) => {
    const type = Number(link.split('#')[1]);
    const line = log.lines.length;
    Logic.checkLinkOpen2(link);
    game.playUnseen(50, 50);
    const isOpen = Boolean(uim.getUI(type));
    for (const window of Object.values(UIType)) if (window >= 300 && window !== UIType.ChatPagePanel) uim.hide(window);
    expect([isOpen, log.lines.slice(line).filter(text => /^\w*Error: | is missing$/.test(text))]).toEqual([true, []]);
});

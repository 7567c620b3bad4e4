import { afterEach, beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { Image } from '#kit/Image';
import { openScreen } from '../../../tests/harness/screen';
import { tellGoals } from '../sceneGoals';
import type { ActiveButton } from './ActiveButton';
import { ActiveButtonsUICtrl } from './ActiveButtonsUICtrl';

const [LOGINS, LEVELS] = [3001, 1101];
const [LOGIN_BUTTON, OPENING_BUTTON, UNBUILT, LEFT] = [101, 102, 950, 951];
const WITHOUT_LEFT = 41731;
const screen = await openScreen();
const scene = await loadScene('ActiveButtonsUICtrl');
let place: Group;

const known = cm.activebuttons;
beforeEach(async () => {
    cm.activebuttons = Object.fromEntries(
        [LOGIN_BUTTON, OPENING_BUTTON].map(id => [id, known[id] ?? row('activebuttons')]),
    );
    place = await showScene(scene, 'usual');
});
afterEach(() => place.dispose());

function bar(): ActiveButtonsUICtrl {
    const view = uim.getUI(UIType.ActiveButtonsUICtrl);
    if (!(view instanceof ActiveButtonsUICtrl)) throw new Error('no bar');
    screen.frame();
    return view;
}
/** Buttons from the small map on, those with a red dot marked. */
const shown = (group = bar().btnGro0): string[] =>
    [...(group.children as ActiveButton[])]
        .sort((a, b) => b.x - a.x)
        .map(({ btnMsg, children }) => `${btnMsg.id}${children.at(-1)?.visible ? '!' : ''}`);

it('shows what is open to the player’s level, and calls for what can be claimed', () => {
    expect(shown()).toEqual(['101!', '102!']);
    tellGoals({ [LOGINS]: [3, 3], [LEVELS]: [9, 4] });
    expect(shown()).toEqual(['101', '102']);
    gd.player.level = 3;
    gd.player.sendNotif(Notif.levelChanged);
    expect(shown()).toEqual(['101']);
});

it('leads nowhere where a window is missing or a group is over', () => {
    cm.activebuttons[UNBUILT] = row('activebuttons', { id: UNBUILT, data: '1999' });
    gd.player.sendNotif(Notif.levelChanged);
    expect(shown()).toEqual(['101!', '102!']);
    tellGoals({}, 8);
    expect(shown()).toEqual(['102']);
});

it('folds what may go, calls for it, and gives it back', () => {
    const button = cm.activebuttons[OPENING_BUTTON] ?? row('activebuttons');
    button.minimize = 1;
    bar().changeShowOrHide(false);
    gd.player.sendNotif(Notif.levelChanged);
    expect([shown(), gd.boss.actBtnState]).toEqual([['101!'], false]);
    expect(bar().btn_hideUp.children.some(dot => dot instanceof Image && dot.source === 'h_hint' && dot.visible)).toBe(
        true,
    );
    bar().changeShowOrHide(true);
    expect(shown()).toEqual(['101!', '102!']);
    button.minimize = 0;
});

it('hides the left block on some maps', () => {
    const login = cm.activebuttons[LOGIN_BUTTON];
    cm.activebuttons[LEFT] = row('activebuttons', { ...login, id: LEFT, group: 1 });
    const left = (map: number): string[] => {
        gd.map.curMapId = map;
        gd.player.sendNotif(Notif.levelChanged);
        return shown(bar().btnGro1);
    };
    cm.global[WITHOUT_LEFT] = { value: '5#7' };
    expect([left(6), left(7)]).toEqual([[`${LEFT}!`], []]);
    delete cm.global[WITHOUT_LEFT];
});

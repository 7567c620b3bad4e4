/*
 * Checks timed behaviour of the login windows by moving the scene's clock by hand and looking at
 * sent messages and open windows.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { watchScene } from '../../../../tests/harness/scene';
import { tellGoals } from '../../testGoals';

const [WEEKEND, OPENING_GIFT] = [30004, 200278];
const scene = await watchScene('WeekLogins');

it('asks for a reward as soon as the player has been in the game for long enough', async () => {
    await scene.show('weekend');
    // Skips the first reward of the weekend and takes the threshold of the second.
    const [, second] = Object.values(cm.onlineTime).filter(({ actType }) => actType === WEEKEND);
    // The player is two seconds short, so after one second nothing may be sent, and after the next
    // the request must go out.
    receive(4150, { activityId: WEEKEND, onlineTime: (second?.times ?? 0) - 2, rewardCfgIds: [] });
    scene.frame();
    scene.frame(1000);
    expect(scene.sent).toEqual([]);
    scene.frame(1000);
    expect(scene.sent).toEqual([[4152, WEEKEND]]);
});

it('closes the opening gift once it was taken', async () => {
    await scene.show('opening gift');
    tellGoals({ [OPENING_GIFT]: [7, 1] });
    // Half a second after the news the window must still be open; a second later it must be gone.
    scene.frame(500);
    expect(uim.getUI(UIType.Kaijulibao)).toBeDefined();
    scene.frame(1000);
    expect(uim.getUI(UIType.Kaijulibao)).toBeUndefined();
});

import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { receive } from '#main/gallery';
import { watchScene } from '../../../../tests/harness/scene';

const WEEKEND = 30004;
const scene = await watchScene('WeekLogins');

it('asks for a reward as soon as the player has been in the game for long enough', async () => {
    await scene.show('weekend');
    const [, second] = Object.values(cm.onlineTime).filter(({ actType }) => actType === WEEKEND);
    receive(4150, { activityId: WEEKEND, onlineTime: (second?.times ?? 0) - 2, rewardCfgIds: [] });
    scene.frame();
    scene.frame(1000);
    expect(scene.sent).toEqual([]);
    scene.frame(1000);
    expect(scene.sent).toEqual([[4152, WEEKEND]]);
});

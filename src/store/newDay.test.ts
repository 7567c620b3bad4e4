import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { watchScene } from '../../tests/harness/scene';

it.each([
    { what: 'exchanges of the day', name: 'Sponsors', state: 'exchanges', asks: 10052 },
    { what: 'days to sign', name: 'Platform', state: 'calendar', asks: 285003 },
])('asks at midnight for new $what', async ({ name, state, asks }) => {
    const scene = await watchScene(name);
    uim.hideAllUI(); // the one before
    await scene.show(state);
    gd.serv.sendNotif(Notif.serverDayChanged);
    expect(scene.sent).toEqual([[asks]]);
});

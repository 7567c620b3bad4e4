import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { watchScene } from '../../../tests/harness/scene';

it('asks at midnight when the next siege is', async () => {
    const scene = await watchScene('Castle');
    await scene.show('castle');
    gd.serv.sendNotif(Notif.serverDayChanged);
    expect(scene.sent).toEqual([[40003], [40015]]);
});

/*
 * Puts one badge through two setdata calls and compares the pictures still visible, each as source
 * and position, on channel 1 and on channel 155.
 */
import { afterEach, expect, it } from 'vitest';
import { Vars } from '#core/Vars';
import { Image } from '#kit/Image';
import { BlueVipComponent } from './BlueVipComponent';

const { $channel } = Vars;
// Vars is shared by the whole module, so the channel that a case sets is put back.
afterEach(() => Object.assign(Vars, { $channel }));

const shown = (badge: BlueVipComponent): unknown[] =>
    badge.children.flatMap(one => (one instanceof Image && one.visible ? `${one.source} ${one.x},${one.y}` : []));

it.each([
    { channel: 1, member: [true, 0, false, true], pictures: ['blueZH_0 0,0'] },
    { channel: 1, member: [true, 0, false, false], pictures: [] },
    { channel: 1, member: [false, 5, true, false], pictures: ['blueZ_n 22,1'] },
    { channel: 155, member: [true, 2, true, false], pictures: ['yellowZ_2 0,-5', 'yellowZ_n 22,4'] },
] as const)('shows $member on channel $channel as $pictures', ({ channel, member, pictures }) => {
    Object.assign(Vars, { $channel: channel });
    const badge = new BlueVipComponent();
    // This first call shows both pictures, so every case also proves that the second call hides or
    // repaints them.
    badge.setdata(true, 3, true, false);
    const [isMember, level, yearPay, luxury] = member;
    badge.setdata(isMember, level, yearPay, luxury);
    expect(shown(badge)).toEqual(pictures);
});

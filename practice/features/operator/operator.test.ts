import { expect, it } from 'vitest';
import { Client } from '../../game/testing/Client';
import { openWorld } from '../../game/testing/openWorld';
import operator from './server';

it('binds a phone by the code that came as a letter, and then gives its gift once', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { role, bag } = client.player;
    const charms = bag.total(6);
    const ask = (path: string, fields: Record<string, string>): string =>
        JSON.parse(operator.pages?.[path]?.(server, new URLSearchParams({ user: 'tester1', ...fields })) ?? '{}').msg;
    const phone = '13800000000';
    expect(ask('/phone/code', { phone: '12' })).toBe('手机号格式错误');
    expect(ask('/phone/code', { phone })).toBe('');
    const code = /\d{4}/.exec(role.mails?.find(mail => mail.title === '手机验证码')?.content ?? '')?.[0] ?? '';
    expect(ask('/phone/bind', { phone, code: '0000' })).toBe('验证码错误');
    client.ask(139018, 1);
    expect(client.all(139017)).toEqual([]);
    expect(ask('/phone/bind', { phone, code })).toBe('');
    client.ask(139018, 1);
    expect([client.last(139017).gotGifts, bag.total(6)]).toEqual([[1], charms + 100]);
    client.ask(139018, 1);
    expect(bag.total(6)).toBe(charms + 100);
});

it('signs each day once, and missed ones for talismans', () => {
    const client = new Client(openWorld()).enter('tester1');
    client.ask(285001, 1);
    expect(client.last(285002)).toMatchObject({ dayNum: 1, signInBean: [{ configId: 1 }] });
    client.ask(285001, 1);
    expect(client.all(285002)).toEqual([]);
});

it('redeems a code once a role, and leaves one without an answer', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const redeem = (code: string) =>
        operator.pages?.['/api/check_code.php']?.(
            server,
            new URLSearchParams({ code, roleid: String(client.player.role.uid) }),
        );
    expect(['SANGUO', 'SANGUO', 'GUOQI', 'X', 'DENGDAI'].map(redeem)).toEqual([
        expect.stringContaining('兑换成功，请查收邮件'),
        '{"msg":"该激活码已使用"}',
        '{"msg":"激活码已过期"}',
        '{"msg":"激活码错误"}',
        null,
    ]);
});

import { afterEach, beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { SkillBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { PlayerData } from './PlayerData';
import { SkillData } from './SkillData';

const sent: [id: number, ...fields: unknown[]][] = [];
const said: string[] = [];
const news: [id: number, data?: unknown][] = [];
let skill: SkillData;

const bean = (skillId: number, level = 1, more: Partial<SkillBean> = {}): SkillBean => ({
    skillId,
    level,
    breakthrough: 0,
    skillState: true,
    skilledPoint: 0,
    skillSpecIds: [],
    ...more,
});
const told = () => news.splice(0).map(([id]) => id);

beforeEach(() => {
    for (const list of [sent, said, news]) list.length = 0;
    for (const table of [cm.skill, cm.global, cm.skills_condition, cm.skillawareness, cm.skilljinjie, cm.open_level])
        for (const key of Object.keys(table)) delete table[key];
    for (const [skillId, index] of [
        [11, 3],
        [12, 2],
        [13, 1],
    ] as const)
        cm.skill[skillId] = row('skill', { name: `招式${skillId}`, index, passive: skillId === 13 ? 1 : 0 });
    cm.global[42996] = row('global', { value: '12#99' });
    wire.send = (id, bytes) => sent.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    provide({
        ncm: Object.assign(Object.create(null), { err: (text: string) => said.push(text) }),
        emIns: Object.assign(Object.create(null), { firstPlayer: { fighterObject: { trueInner: 50 } } }),
    });
    gd.player = new PlayerData();
    skill = gd.skill = new SkillData();
    skill.addObserver({ update: (id, data) => news.push(data === undefined ? [id] : [id, data]) });
});

afterEach(() => {
    Capability.mobileUI = false;
});

it('lists the skills in the order of the tables, then by number', () => {
    cm.global[11802] = row('global', { value: '3#14031#1220&7#14041#1250' });
    skill.setSkillnfo({ skillInfo: [bean(11), null, bean(404), bean(12, 0), bean(13, 5)], fightValue: 70 });
    const order = () => skill.roleSkillObject?.skilArr.map(({ skillId }) => skillId);
    expect([order(), skill.roleSkillObject?.power, skill.globalBuffSkillids[7]]).toEqual([
        [13, 12, 11],
        70,
        [14041, 1250],
    ]);
    skill.changeSkillInfo({ skillBean: bean(13, 6, { breakthrough: 2, skilledPoint: 9 }), fightValue: 80 });
    expect([order(), skill.roleSkillObject?.skilArr[2], skill.roleSkillObject?.skillDic[13]?.skilltp]).toEqual([
        [11, 12, 13],
        { skillId: 13, level: 6, skillState: 1, index: 1, skilltp: 2, skillSpecIds: [], skillPoint: 9 },
        2,
    ]);
    skill.changeSkillSpecial({ skillId: 13, skillSpecIds: [4] });
    skill.changeSkillInfo({ skillBean: bean(404), fightValue: 80 });
    expect([told(), skill.roleSkillObject?.skillDic[13]?.skillSpecIds]).toEqual([
        [Notif.skillsChanged, Notif.skillLevelUp, Notif.skillsChanged, Notif.skillsChanged],
        [4],
    ]);
});

it.each([
    { learns: 'a skill', skillId: 11, free: 20, key: 20 },
    { learns: 'a skill while some keys are taken', skillId: 11, free: 23, key: 23 },
    { learns: 'a skill while all keys are taken', skillId: 11, free: 29 },
    { learns: 'a skill for the first key', skillId: 11, free: 29, first: '11', key: 20 },
    { learns: 'a skill that works by itself', skillId: 13, free: 20 },
    { learns: 'a skill that is listed as working by itself', skillId: 12, free: 20 },
    { learns: 'a skill on a desktop', skillId: 11, free: 2, desktop: true, key: 2 },
])('learns $learns', ({ skillId, free, first = '', desktop = false, key }) => {
    Capability.mobileUI = !desktop;
    cm.global[43428] = row('global', { value: first });
    const from = desktop ? 0 : 20;
    gd.player.sethandyKeys(Array.from({ length: free - from }, (_, at) => ({ index: from + at, type: 1, param: 1 })));
    skill.setSkillnfo({ skillInfo: [bean(skillId, 0)], fightValue: 0 });
    skill.changeSkillInfo({ skillBean: bean(skillId, 1), fightValue: 0 });
    expect([sent, said]).toEqual([
        key === undefined ? [] : [[8031, key, 1, skillId]],
        [`恭喜您已领悟：【招式${skillId}】`],
    ]);
    skill.changeSkillInfo({ skillBean: bean(skillId, 2), fightValue: 0 });
    expect(said.length).toBe(1);
});

it('gives each of two skills that are learnt together a key of its own', () => {
    Capability.mobileUI = true;
    gd.player.sethandyKeys([]);
    cm.global[42996] = row('global', { value: '99' });
    skill.setSkillnfo({ skillInfo: [bean(11, 0), bean(12, 0)], fightValue: 0 });
    for (const id of [11, 12]) skill.changeSkillInfo({ skillBean: bean(id, 1), fightValue: 0 });
    expect(sent).toEqual([
        [8031, 20, 1, 11],
        [8031, 21, 1, 12],
    ]);
});

it('selects one skill at a time', () => {
    const choose = (id: number) => {
        skill.usingSkillid = id;
        return [skill.usingSkillid, ...news.splice(0)];
    };
    expect([choose(11), choose(12), choose(12), choose(-1)]).toEqual([
        [11, [Notif.skillKeySelected, '111']],
        [12, [Notif.skillKeyDeselected, '111'], [Notif.skillKeySelected, '112']],
        [-1, [Notif.skillKeyDeselected, '112']],
        [-1],
    ]);
});

it('knows what can be cast', () => {
    Object.assign(cm.skills_condition, {
        11: { 1: row('skills_condition', { mpCost: 50 }), 2: row('skills_condition', { mpCost: 51 }) },
    });
    skill.setSkillnfo({ skillInfo: [bean(11), bean(12, 0)], fightValue: 0 });
    const lacksMana = () => [11, 12, 404].map(id => skill.checkMP(id));
    expect(lacksMana()).toEqual([false, true, true]);
    skill.changeSkillInfo({ skillBean: bean(11, 2), fightValue: 0 });
    expect(lacksMana()[0]).toBe(true);
    skill.skillCDs[11] = clock.now + 100;
    expect([skill.isCd(11), skill.isCd(12)]).toEqual([true, false]);
    clock.advance(100);
    expect(skill.isCd(11)).toBe(false);
});

it('offers awakenings and inscriptions that can be paid', () => {
    const awakening = (priority: number, cost: string) => ({
        0: row('skillawareness', { priority }),
        2: row('skillawareness', { cost }),
    });
    Object.assign(cm.skillawareness, {
        11: awakening(3, '90#2&91#1'),
        12: awakening(1, '90#1'),
        13: awakening(2, '90#1&'),
    });
    skill.setSkillnfo({ skillInfo: [bean(11), bean(12, 0), bean(13)], fightValue: 0 });
    skill.updateSkillJueXin([11, 12, 13].map(id => ({ skill: id, lv: 2 })));
    expect([skill.skillJueXin.map(entry => entry?.skill), skill.getSkillJueXinTotleLv()]).toEqual([[13, 11, 12], 6]);
    const held: Record<number, number> = { 90: 2 };
    gd.bag.getCount = id => held[id] ?? 0;
    expect(skill.checkSkillJueXinRedHint()).toBe(false);
    held[91] = 1;
    expect([11, 12, 13].map(id => skill.checkSKillJueXinHint(id, 2))).toEqual([true, false, false]);

    const step = (cost: string) => row('skilljinjie', { cost });
    Object.assign(cm.skilljinjie, { 4: { 0: step('90#3'), 1: step('90#2'), 2: step('') } });
    const inscribed = (level: number): boolean => {
        skill.setSkillEnhance([{ type: 4, level }, null]);
        return skill.checkMinWenHint();
    };
    expect([inscribed(0), inscribed(1), inscribed(2), skill.getLvByType(5)]).toEqual([false, true, false, 0]);
    expect([skill.getNowCfgByType(4)?.cost, skill.getNextCfgByType(4)]).toEqual(['', undefined]);
});

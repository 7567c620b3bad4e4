import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { In, ShortcutKey } from '#core/contracts/messages';
import type { SkillContract } from '#core/contracts/SkillContract';
import type { SkillInfo, SkillObject } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { SkillModel } from '#net/messages/groups/SkillModel';
import { clock } from '#platform/clock';
import { registry } from '#world/ai/registry';

type SkillRecord = NonNullable<In<9002>['skillInfo'][number]>;

const SKILL_WINDOW = 504;
const INSCRIPTIONS = 2;
const AUTO_BUFFS = 11802;
const PASSIVE = 42996;
const FIRST_KEY_SKILLS = 43428;
const SKILL_KEY = 1;
const LEARNT_STYLE = 246;

/** The role's skills: learnt levels, cool-downs, what is queued, awakenings and inscriptions. */
export class SkillData extends DataBase implements SkillContract {
    roleSkillObject: SkillObject | null = null;
    /** Skill -> end of its cool-down on the millisecond clock. */
    skillCDs: Dict<number> = {};
    arpgNextSkill = 0;
    arpgNextSkillPoint: number[] = [];
    useSkillInMove = 0;
    useSkillInMovePoint: number[] = [];
    globalBuffSkillids: [skillId: number, settingId: number][] = [];
    skillJueXin: In<9009> = [];
    EnHanceDic: Dict<number> = {};
    /** Summon skill -> whether its creature is there. */
    summonDic: Dict<boolean> = {};
    private selected = -1;
    /** Keys that were given to skills and that the server has not filled yet: it answers with new ones. */
    private readonly given = new WeakSet<ShortcutKey>();

    get usingSkillid(): number {
        return this.selected;
    }

    /** Choosing the chosen skill again gives it up. */
    set usingSkillid(skillId: number) {
        const before = this.selected;
        if (before !== -1) this.sendNotif(Notif.skillKeyDeselected, `1${before}`);
        this.selected = before === skillId ? -1 : skillId;
        if (this.selected !== -1) this.sendNotif(Notif.skillKeySelected, `1${skillId}`);
    }

    override sendLoginReq(): void {
        SkillModel.ins().send8();
        if (Logic.checkOpenLevel(SKILL_WINDOW, INSCRIPTIONS)) SkillModel.ins().send12();
    }

    setSkillnfo({ skillInfo, fightValue }: In<9002>): void {
        this.globalBuffSkillids = [];
        for (const entry of globalText(AUTO_BUFFS).split('&')) {
            const [key, skillId, settingId] = readNumbers(entry);
            if (key !== undefined && skillId && settingId) this.globalBuffSkillids[key] = [skillId, settingId];
        }
        const skilArr = skillInfo
            .flatMap(record => (record && cm.skill[record.skillId] ? [skillOf(record)] : []))
            .sort((a, b) => a.index - b.index);
        const skillDic = Object.fromEntries(skilArr.map(skill => [skill.skillId, skill]));
        this.roleSkillObject = { power: fightValue, skilArr, skillDic };
        this.sendNotif(Notif.skillsChanged);
    }

    changeSkillInfo({ skillBean, fightValue }: In<9004>): void {
        const skills = this.roleSkillObject;
        if (!skills || !skillBean) return;
        skills.skilArr.sort((a, b) => a.skillId - b.skillId);
        skills.power = fightValue;
        const skill = skills.skillDic[skillBean.skillId];
        if (skill) {
            const before = skill.level;
            Object.assign(skill, skillOf(skillBean));
            if (before === 0 && skill.level > 0) this.learnt(skill.skillId);
            else if (skill.level > before) this.sendNotif(Notif.skillLevelUp);
        }
        this.sendNotif(Notif.skillsChanged, skillBean);
    }

    changeSkillSpecial({ skillId, skillSpecIds }: In<9006>): void {
        const skill = this.roleSkillObject?.skillDic[skillId];
        if (skill) skill.skillSpecIds = skillSpecIds;
    }

    updateSkillJueXin(record: In<9009>): void {
        const priority = (skill: number): number => cm.skillawareness[skill]?.[0]?.priority ?? 0;
        const learnt = (skill: number): number => (this.checkSkillIsLearn(skill) ? 0 : 1);
        this.skillJueXin = record
            .flatMap(entry => (entry ? [entry] : []))
            .sort((a, b) => learnt(a.skill) - learnt(b.skill) || priority(a.skill) - priority(b.skill));
        this.sendNotif(Notif.skillAwakeningsChanged);
    }

    setSkillEnhance(record: In<9013>): void {
        this.EnHanceDic = Object.fromEntries(record.flatMap(entry => (entry ? [[entry.type, entry.level]] : [])));
        this.sendNotif(Notif.inscriptionsChanged);
    }

    setCallPet({ skillId, exist }: In<86005>): void {
        this.summonDic[skillId] = exist;
    }

    isCd(skillId: number): boolean {
        return (this.skillCDs[skillId] ?? 0) > clock.now;
    }

    /** Whether the mana does not suffice. */
    checkMP(skillId: number): boolean {
        const level = this.roleSkillObject?.skillDic[skillId]?.level ?? 0;
        const cost = cm.skills_condition[skillId]?.[level]?.mpCost ?? 0;
        return !level || cost > (registry.own?.fighterObject.trueInner ?? 0);
    }

    clearNextSkill(): void {
        this.arpgNextSkill = 0;
        this.arpgNextSkillPoint = [];
    }

    clearMoveUseSkill(): void {
        this.useSkillInMove = 0;
        this.useSkillInMovePoint = [];
    }

    checkPassiveSkill(skillId: number): boolean {
        return readNumbers(globalText(PASSIVE)).includes(skillId);
    }

    checkSkillIsLearn(skillId: number): boolean {
        return (this.roleSkillObject?.skillDic[skillId]?.level ?? 0) > 0;
    }

    getSkillJueXinTotleLv(): number {
        return this.skillJueXin.reduce((sum, entry) => sum + (entry?.lv ?? 0), 0);
    }

    checkSKillJueXinHint(skill: number, level: number): boolean {
        const cost = cm.skillawareness[skill]?.[level]?.cost;
        if (!cost || !this.checkSkillIsLearn(skill) || cost.split('&').includes('')) return false;
        return readCost(cost).every(({ id, count }) => gd.bag.getCount(id, true) >= count);
    }

    checkSkillJueXinRedHint(): boolean {
        return this.skillJueXin.some(entry => entry && this.checkSKillJueXinHint(entry.skill, entry.lv));
    }

    getLvByType(type: number): number {
        return this.EnHanceDic[type] ?? 0;
    }

    getNowCfgByType(type: number): Row<'skilljinjie'> | undefined {
        return cm.skilljinjie[type]?.[this.getLvByType(type)];
    }

    getNextCfgByType(type: number): Row<'skilljinjie'> | undefined {
        return cm.skilljinjie[type]?.[this.getLvByType(type) + 1];
    }

    checkRedByType(type: number): boolean {
        const cost = this.getNowCfgByType(type)?.cost;
        return Boolean(cost) && Logic.checkCostItems(cost, true);
    }

    checkMinWenHint(): boolean {
        if (!Logic.checkOpenLevel(SKILL_WINDOW, INSCRIPTIONS)) return false;
        return Object.keys(cm.skilljinjie).some(type => this.checkRedByType(Number(type)));
    }

    private learnt(skillId: number): void {
        const row = cm.skill[skillId];
        if (row?.passive !== 1 && !this.checkPassiveSkill(skillId)) {
            const key = this.freeKey(skillId);
            if (key >= 0) RoleModel.ins().send31(key, SKILL_KEY, skillId);
        }
        ncm.err(Lang.get(`恭喜您已领悟：【${row?.name ?? ''}】`), Logic.getCol(LEARNT_STYLE));
    }

    private freeKey(skillId: number): number {
        const { mSkillHandDic, mSkillHandKeyStartIndex, handyKeys } = gd.player;
        if (readNumbers(globalText(FIRST_KEY_SKILLS)).includes(skillId)) return mSkillHandKeyStartIndex;
        const keys = Capability.mobileUI ? Object.values(mSkillHandDic) : handyKeys;
        const free = keys.find(key => key.param === 0 && !this.given.has(key));
        if (free) this.given.add(free);
        return free?.index ?? -1;
    }
}

const skillOf = (record: SkillRecord): SkillInfo => ({
    skillId: record.skillId,
    level: record.level,
    skillState: Number(record.skillState),
    index: cm.skill[record.skillId]?.index ?? 0,
    skilltp: record.breakthrough,
    skillSpecIds: record.skillSpecIds,
    skillPoint: record.skilledPoint,
});

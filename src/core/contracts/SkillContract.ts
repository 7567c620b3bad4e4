import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';
import type { SkillObject } from './types';

/** What other code asks of `gd.skill`. */
export interface SkillContract extends DataBase {
    /** Setting it sends 440 and 441. */
    usingSkillid: number;
    roleSkillObject: SkillObject | null;
    skillCDs: Dict<number>;
    EnHanceDic: Dict<number>;
    arpgNextSkill: number;
    useSkillInMove: number;
    arpgNextSkillPoint: number[];
    useSkillInMovePoint: number[];
    globalBuffSkillids: [skillId: number, settingId: number][];
    skillJueXin: In<9009>;
    summonDic: Dict<boolean>;

    changeSkillInfo(record: In<9004>): void;
    changeSkillSpecial(record: In<9006>): void;
    checkMinWenHint(): boolean;
    checkSkillJueXinRedHint(): boolean;
    clearMoveUseSkill(): void;
    clearNextSkill(): void;
    isCd(skillId: number): boolean;
    setCallPet(record: In<86005>): void;
    setSkillEnhance(record: In<9013>): void;
    setSkillnfo(record: In<9002>): void;
    updateSkillJueXin(record: In<9009>): void;
    checkMP(skillId: number): boolean;
    checkPassiveSkill(skillId: number): boolean;
    checkSkillIsLearn(skillId: number): boolean;
    getSkillJueXinTotleLv(): number;
    checkSKillJueXinHint(skill: number, level: number): boolean;
    getLvByType(type: number): number;
    getNowCfgByType(type: number): Row<'skilljinjie'> | undefined;
    getNextCfgByType(type: number): Row<'skilljinjie'> | undefined;
    checkRedByType(type: number): boolean;
}

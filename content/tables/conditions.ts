import { guildConditions } from './guilds';
import { table } from './table';

/** The condition that never holds: it closes what the sample world has no content for. */
export const NEVER = '99999';

const level = (id: number, from: number) => ({
    id,
    name: `${from}级`,
    conditionType: 1,
    conditionParam: String(from),
    txt: `需要达到${from}级`,
});

/** Whom pieces of gear are for. */
const who = (id: number, conditionType: number, conditionParam: number, name: string) => ({
    id,
    name,
    conditionType,
    conditionParam: String(conditionParam),
    txt: `仅限${name}`,
});
const [OF_CAREER, OF_SEX, ALL_OF] = [64, 72, 246];
/** The condition of a career, or of a sex. */
export const forCareer = (career: number): string => String(100 * OF_CAREER + career);
export const forSex = (sex: number): string => String(100 * OF_SEX + sex);

/** Days of the server with which events end. */
const LAST_DAYS = [14, 30] as const;
const BEFORE_DAY = 10;
const endId = (day: number): number => 1000 * BEFORE_DAY + day;
/** The condition that holds from a level on, up to the last day of an event. */
export const untilDay = (day: (typeof LAST_DAYS)[number], level: number): string => `${level}&${endId(day)}`;

const CAREERS = ['战士', '法师', '道士'];
const WORN_FROM = [4, 8];
/** The condition of gear that only one career wears, from a level on. */
export const forWearer = (career: number, from: number): number => Number(forCareer(career)) * (from ? 100 : 1) + from;

export const conditions = table('conditions', {
    1: level(1, 1),
    2: level(2, 2),
    3: level(3, 3),
    4: level(4, 4),
    5: level(5, 5),
    6: level(6, 6),
    7: level(7, 7),
    8: level(8, 8),
    9: level(9, 9),
    10: level(10, 10),
    ...Object.fromEntries(
        CAREERS.map((name, at) => [forCareer(at + 1), who(+forCareer(at + 1), OF_CAREER, at + 1, name)]),
    ),
    ...Object.fromEntries(
        CAREERS.flatMap((name, at) =>
            WORN_FROM.map(from => {
                const id = forWearer(at + 1, from);
                const conditionParam = `${forCareer(at + 1)}#${from}`;
                return [id, { id, name, conditionType: ALL_OF, conditionParam, txt: `需要${name}达到${from}级` }];
            }),
        ),
    ),
    ...Object.fromEntries(['男', '女'].map((name, at) => [forSex(at + 1), who(+forSex(at + 1), OF_SEX, at + 1, name)])),
    ...guildConditions,
    ...Object.fromEntries(
        LAST_DAYS.map(day => {
            const id = endId(day);
            const conditionParam = String(day + 1);
            return [id, { id, name: `前${day}天`, conditionType: BEFORE_DAY, conditionParam, txt: '活动已结束' }];
        }),
    ),
    [NEVER]: { id: Number(NEVER), name: '未开放', conditionType: 1, conditionParam: '99999', txt: '暂未开放' },
    90003: level(90003, 5), // the tower's board
    90015: level(90015, 4),
    90030: level(90030, 6),
    2630000: { id: 2630000, name: '未开放', conditionType: 1, conditionParam: '99999', txt: '暂未开放' },
    2830000: { id: 2830000, name: '未开放', conditionType: 1, conditionParam: '99999', txt: '暂未开放' },
});

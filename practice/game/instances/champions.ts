import type { NeighbourData, Place } from '../data';
import type { GameServer } from '../GameServer';

/** Who fills the ranks of battlefields. No player can take these names. */
const NAMES: readonly string[] = [
    ...['玄甲·高览', '玄甲·韩猛', '玄甲·吕旷', '玄甲·焦触', '玄甲·蒋奇'],
    ...['赤羽·陈应', '赤羽·鲍隆', '赤羽·邢道荣', '赤羽·刘贤', '赤羽·杨龄'],
    ...['青锋·马玩', '青锋·成宜', '青锋·李堪', '青锋·程银', '青锋·侯选'],
    ...['白马·严纲', '白马·单经', '白马·田楷', '白马·邹丹', '白马·王门'],
];

export const isChampion = (name: string): boolean => NAMES.includes(name);

/** One who is in no other battle, equipped like one of the neighbours; `like`: like which one, counted on without end. */
export function freeChampion(
    server: GameServer,
    { level, ...home }: Place & { level: number },
    like?: number,
): NeighbourData {
    const { neighbours } = server.data;
    const free = NAMES.filter(name => !server.find(server.saves.idOf(name)));
    const at = Math.floor(free.length * server.random());
    const name = free[at] ?? `无名·${server.saves.newId()}`;
    const { sex, career, worn } = neighbours[(like ?? at) % neighbours.length] ?? neighbours[0];
    return { name, sex, career, worn, way: 0, level, home };
}

/** NPCs who do one thing behind one or two buttons; the numbers are those of the table. */
export const NpcFunction = {
    /** Heals. */
    yishi: 1,
    yishi2: 400005,
    /** Leads into the contested palace. */
    biqi: 3,
    /** Hands out carts to escort, here and on other servers. */
    yabiao: 29,
    yabiaoKF: 98,
    /** Leads to a daily event. */
    qmxbsz: 54,
    /** Serves guilds. */
    banghui: 650,
    shenlong: 3001,
} as const;

const IDS: readonly number[] = Object.values(NpcFunction);

/** Whether an NPC has the window of functions instead of a talk. */
export const hasFunction = (npcId: number): boolean => IDS.includes(npcId);

/** A thing in a bag, in the warehouse or worn. */
export interface Belonging {
    lid: number;
    itemId: number;
    count: number;
    bound: boolean;
}

export interface Setting {
    state: boolean;
    state1: boolean;
    value: number;
    value2: number;
}

/** What is kept of a role between two visits. */
export interface Role {
    uid: number;
    name: string;
    sex: number;
    career: number;
    createdAt: number;
    level: number;
    /** Towards the next level. */
    exp: number;
    hp: number;
    mp: number;
    map: number;
    x: number;
    y: number;
    /** Currency -> amount. */
    coins: Record<number, number>;
    bag: Belonging[];
    bagSize: number;
    warehouse: Belonging[];
    /** Position on the body -> what is worn there. */
    worn: Record<number, Belonging>;
    /** Skill -> level. */
    skills: Record<number, number>;
    settings: Record<number, Setting>;
    /** Key -> what lies on it. */
    keys: Record<number, { type: number; param: number }>;
    task: { id: number; isAccepted: boolean; counts: Record<number, number> };
    /** Store row -> how many were bought. */
    bought: Record<number, number>;
}

export interface Account {
    name: string;
    lastUid: number;
    roles: Role[];
}

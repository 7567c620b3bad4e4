/** What stands on a map. Ids are plain numbers here; they become 64-bit ids on the wire. */
export interface Thing {
    readonly kind: 'player' | 'monster' | 'npc' | 'drop' | 'event' | 'tomb';
    readonly lid: number;
    x: number;
    y: number;
}

export interface Npc extends Thing {
    readonly kind: 'npc';
    readonly npcId: number;
    readonly mapNpcId: number;
    readonly name: string;
}

/** Whoever steps on its cell is taken to another map. */
export interface Gate extends Thing {
    readonly kind: 'event';
    readonly eventId: number;
    readonly to: { map: number; x: number; y: number };
}

/** Stands where a boss fell, until it returns. */
export interface Tomb extends Thing {
    readonly kind: 'tomb';
    readonly monsterId: number;
    /** In seconds since 1970. */
    readonly returnsAt: number;
}

export interface Drop extends Thing {
    readonly kind: 'drop';
    readonly itemId: number;
    readonly count: number;
    readonly monsterId: number;
    readonly fallenAt: number;
    /** 0: anybody's. */
    readonly ownerId: number;
    readonly ownedUntil: number;
}

/** What stays on a fighter for a while. */
export interface Buff {
    /** Its row; `bid` is its own id. */
    readonly id: number;
    readonly bid: number;
    /** In seconds since 1970. */
    endsAt: number;
}

/** What can be struck. */
export interface Fighter extends Thing {
    readonly kind: 'player' | 'monster';
    readonly name: string;
    dir: number;
    hp: number;
    maxHp: number;
    attack: number;
    defence: number;
    /** How much harder its critical blows are. */
    readonly criticalFactor: number;
    readonly buffs: Buff[];
    /** In battles; 0: none. */
    side: number;
}

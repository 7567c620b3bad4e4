import { MonsterObject } from './MonsterObject';

/** A creature that belongs to somebody: summoned, companion or pet. It has a monster's row. */
export class HeroObject extends MonsterObject {
    override dispose(): void {}
}

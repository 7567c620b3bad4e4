import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Notif } from '#core/Notif';
import type { Fighter } from './Fighter';
import type { SkillHurt } from './SkillHurt';

const MONSTER = 4;
/** Monsters that never show a bar: by their kind, and by their row. */
const BARLESS_TYPE = 7;
const BARLESS = 2;

/** The number over a struck head, and the bar that falls with it. `isMoreToCome`: other blows are on their way. */
export function showBlow(
    target: Fighter,
    { hurt, effectValue, plus }: SkillHurt,
    isShown: boolean,
    isMoreToCome: boolean,
): void {
    if (isShown) target.showBloodEffect(-hurt, effectValue, plus);
    const { fighterObject } = target;
    if (!fighterObject) return;
    const { truehp, delayhp } = fighterObject;
    fighterObject.delayhp = isMoreToCome ? Math.max(truehp, delayhp - hurt) : truehp;
    showHitPoints(target);
}

/** Brings an entity's bar to the hit points that are shown. Whoever is unhurt has none, but for the own player. */
export function showHitPoints(entity: Fighter): void {
    const { fighterObject, entityType, gameObject } = entity;
    if (!fighterObject) return;
    const { delayhp, maxHp } = fighterObject;
    const isOwn = entity.uid === emIns.firstPlayer?.uid;
    const { type, fixHurt } = gameObject?.config ?? {};
    const isBarless = entityType === MONSTER && (type === BARLESS_TYPE || fixHurt === BARLESS);
    const isShown = !isBarless && (isOwn || delayhp < maxHp);
    entity.setBlood(delayhp, maxHp, isShown, isShown);
    if (isOwn) gd.arpgInst.sendNotif(Notif.ownHpChanged);
}

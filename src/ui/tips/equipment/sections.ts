/*
 * Puts the section functions of three modules into one list and runs a piece through it to get the
 * content of its tip. A section knows nothing of its neighbours, so moving an entry changes only
 * where its parts appear.
 */
import type { Content } from './Content';
import * as grown from './grownSections';
import * as inlaid from './inlaidSections';
import * as own from './ownSections';
import type { Piece } from './Piece';

/** The sections of the tip in their order; each answers nothing where the piece has nothing of its kind. */
const SECTIONS: readonly ((piece: Piece) => readonly Content[])[] = [
    own.basicAttributes,
    own.extraText,
    own.fateAttributes,
    own.petEquipment,
    own.weaponBuff,
    own.description,
    grown.spirit,
    own.elements,
    grown.soulInfusion,
    grown.rerolled,
    grown.resonance,
    grown.refinement,
    own.blessing,
    own.gloryCrystal,
    inlaid.souls,
    grown.signature,
    inlaid.magicWeapons,
    own.beastArt,
    grown.strengthening,
    grown.spiritOutfit,
    inlaid.soulStones,
    inlaid.gems,
    inlaid.exclusiveSoul,
    inlaid.divineStone,
    grown.forged,
    inlaid.demonGeneral,
    own.identified,
    inlaid.jades,
    own.origin,
    own.promotionPlace,
    own.recycling,
];

/**
 * flatMap joins the answers, so an empty one leaves no gap; a section that throws stops the whole
 * tip.
 */
export const sectionsOf = (piece: Piece): Content[] => SECTIONS.flatMap(section => section(piece));

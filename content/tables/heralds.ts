/*
 * Describes three townsfolk through whom players reach instances, battlefields and other places.
 * Two of them carry lists of instance ids taken from the features, the third a named service with
 * its link. The rows are built anew on each call of heralds(), so the lists are asked for then and
 * not when the module loads.
 */
import { MODEL } from '../art/data/catalog';
import { ofFeatures } from '../features';
import { HERALD } from './npcIds';
import type { Townsman } from './npcs';
import { TOWN } from './places';

const { npc: look } = MODEL;
const TALK_OF_INSTANCES = 1;
/**
 * Joins the ids of one kind of feature with "#"; without entries the result is an empty text.
 */
const listed = (name: 'trials' | 'battles'): string =>
    ofFeatures(name)
        .map(([id]) => id)
        .join('#');

/** Each stands on one place, which has the same number. */
export const heralds = (): readonly Townsman[] => [
    {
        id: HERALD.drillmaster,
        title: '教头·王越',
        name: '王越',
        model: look.guard,
        at: [TOWN, 26, 44],
        says: '刀不磨不利，人不练不精。这些去处凶险，却最能炼人。',
        more: { dialog: TALK_OF_INSTANCES, duplicateId: listed('trials'), little: '试炼' },
    },
    {
        id: HERALD.marshal,
        title: '督军·审配',
        name: '审配',
        model: look.general,
        at: [TOWN, 35, 45],
        says: '两军对垒，生死一瞬。各处战场随时可去，功劳自有军册记下。',
        more: { dialog: TALK_OF_INSTANCES, duplicateId: listed('battles'), little: '战场' },
    },
    {
        id: HERALD.gatekeeper,
        title: '方士·左慈',
        name: '左慈',
        model: look.elder,
        at: [TOWN, 30, 45],
        says: '高塔、金阁、深渊，皆在一念之间。壮士想从哪一扇门进去？',
        services: { 通天之路: '1#703' },
    },
];

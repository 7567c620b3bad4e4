import { cm } from '#core/cm';
import type { Row } from '#core/tables/Row';

/** The kind of instance in which a player meets a boss alone. */
const PERSONAL = 119;

export const isPersonal = ({ duplicateType }: Row<'duplicate'>): boolean => duplicateType === PERSONAL;

/** The instances of all personal bosses, in the table's order. */
export const personalBosses = (): Row<'duplicate'>[] => Object.values(cm.duplicate).filter(isPersonal);

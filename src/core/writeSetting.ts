import { RoleModel } from '#net/messages/groups/RoleModel';
import { gd } from './gd';

interface Change {
    state?: boolean;
    /** The second switch. */
    state1?: boolean;
    value?: number;
    value2?: number;
}

/** A switch and a number that stay as they are. */
const [SAME_SWITCH, SAME_NUMBER] = [2, -1];
const code = (state: boolean | undefined): number => (state === undefined ? SAME_SWITCH : Number(state));

/** Asks the server to change a setting of the player; its answer changes the windows. What isn't named stays as it is. */
export function writeSetting(id: number, { state, state1, value = SAME_NUMBER, value2 = SAME_NUMBER }: Change): void {
    RoleModel.ins().send23(id, code(state), code(state1), value, value2);
}

/** Switches a setting on or off. `value`: its number, where it has one. */
export const flipSetting = (id: number): void => {
    const { state = false, value = SAME_NUMBER } = gd.player.settingDic[id] ?? {};
    writeSetting(id, { state: !state, value: value || SAME_NUMBER });
};

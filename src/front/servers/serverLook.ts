import { js_gameVars, numberOf } from '#front/settings';
import { type NServerData, ServerState } from './NServerData';

/** The light that stands for a server's state; "": none does. */
export const stateIcon = (state: number): string =>
    state >= ServerState.new && state <= ServerState.maintenance ? `qufu_state${state}` : '';

/** How the page's front type names a server. */
export function serverLabel({ qufu_name, qufu_id, show_state }: NServerData): string {
    switch (numberOf(js_gameVars.qufuType)) {
        case 1:
            return `${qufu_id}区`;
        case 2:
            return `${qufu_name}-${qufu_id}`;
        default:
            return show_state === ServerState.new ? `${qufu_name}(刚开一秒)` : qufu_name;
    }
}

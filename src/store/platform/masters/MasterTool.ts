import { js_gameVars } from '#core/settings';
import type { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import { PopUpBase } from '#ui/PopUpBase';

/** Whether the page belongs to developers or to the test server. The server checks each request all the same. */
const isMastersPage = (): boolean =>
    Boolean(Number(js_gameVars.debug)) ||
    (Boolean(js_gameVars.testServer) && Vars.serverid === Number(js_gameVars.testServer));

/** A tool of the game masters: on the pages of players it does not open, whatever leads to it. */
export class MasterTool extends PopUpBase {
    override show(data?: UIData): void {
        if (isMastersPage()) super.show(data);
        else this.closeUI();
    }
}

/*
 * Fills one row of the server list from its record: serverLook gives the label and the state
 * picture, Recently_login shows or hides a mark. Without data the row stays as it was.
 */
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import type { NServerData } from './NServerData';
import { serverLabel, stateIcon } from './serverLook';

/** One server to enter. */
export class ServerListRender extends skinned(ItemRenderer<NServerData>, 'ServerListRenderSkin') {
    protected override dataChanged(): void {
        const server = this.data;
        if (!server) return;
        this.btn_server.label = serverLabel(server);
        this.img_state.source = stateIcon(server.show_state);
        this.img_wj.visible = server.Recently_login;
    }
}

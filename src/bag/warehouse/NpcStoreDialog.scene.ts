import { cm } from '#core/cm';
import { windowScene } from '#main/gallery';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';

const [SERVICES, STOREKEEPER] = [7, 108];

export default windowScene('NpcStoreDialog', {
    storekeeper: () => NpcDialogManager.Instance.showTips(SERVICES, cm.npc[STOREKEEPER]),
});

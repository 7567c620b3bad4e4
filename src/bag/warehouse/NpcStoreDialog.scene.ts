import { cm } from '#core/cm';
import { windowScene } from '#main/gallery';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';

const [SERVICES, STOREKEEPER, DIVINER] = [7, 108, 151];

export default windowScene('NpcStoreDialog', {
    storekeeper: () => NpcDialogManager.Instance.showTips(SERVICES, cm.npc[STOREKEEPER]),
    'many services': () => NpcDialogManager.Instance.showTips(SERVICES, cm.npc[DIVINER]),
});

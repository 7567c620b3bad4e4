import { provide, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { provideAbove } from '#world/scene/above';
import { AlertDialog } from './alerts/AlertDialog';
import { AlertDlgManager } from './alerts/AlertDlgManager';
import { classes } from './classes';
import { SSMouseManger } from './drag/SSMouseManger';
import { listenToKeys } from './keys/keyboard';
import { NoticeManager } from './notices/NoticeManager';
import { NpcDialogManager } from './npc/NpcDialogManager';
import { hasFunction } from './npc/NpcFunction';
import { AudioManager } from './sound/AudioManager';
import { TipsManager } from './tips/TipsManager';
import { UIManager } from './UIManager';

/** Talks that are windows of their own: an NPC's kind of talk is their ui type. */
const WINDOWS: readonly number[] = [UIType.NpcDialog, UIType.NpcDeliver];

/** Hands windows, notices, alerts, tips and sounds to the rest of the client. `found`: how classes are found. */
export function provideViews(found: Partial<typeof classes>): void {
    Object.assign(classes, found);
    const audio = AudioManager.Instance;
    provide({
        uim: new UIManager(),
        ncm: new NoticeManager(),
        mum: new SSMouseManger(),
        gcm: { addWinNum() {}, triggerGC() {} }, // browsers free memory by themselves
        AlertDialog,
        TipsManager: TipsManager.Instance,
        AudioManager: audio,
    });
    provideAbove({
        playSound: audio.playSound.bind(audio),
        closeAlerts: () => AlertDlgManager.ins.destroy(),
        showNpcDialog(kind, npc) {
            closeTalks();
            if (hasFunction(npc.id)) uim.show(UIType.NpcNewFunction, new UIData(npc, Number(npc.param)));
            else if (WINDOWS.includes(kind)) uim.show(kind, new UIData(npc));
            else NpcDialogManager.Instance.showTips(kind, npc);
        },
        closeNpcDialog: closeTalks,
    });
    listenToKeys();
}

function closeTalks(): void {
    NpcDialogManager.Instance.closeTip();
    for (const window of [UIType.NpcNewFunction, ...WINDOWS]) uim.hide(window);
}

import { Logic } from '#core/Logic';
import { classes } from '../classes';

interface Announcements {
    onLink?(link: string, place: { x: number; y: number }): void;
}

/** Follows a link of a description: as the chat does with its own, else as tables write them. */
export function followTextLink(link: string, place: { x: number; y: number }): void {
    const announcements = classes.find('ChatAnnounce') as Announcements | undefined;
    if (announcements?.onLink) announcements.onLink(link, place);
    else Logic.checkLinkOpen2(link);
}

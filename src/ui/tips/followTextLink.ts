import { Logic } from '#core/Logic';
import { classes } from '../classes';

interface Announcements {
    onLink?(link: string, place: { x: number; y: number }): boolean;
}

/**
 * Follows a link of a description: as the chat does with its own, else as tables write them. Answers whether it leads the
 * player to another place.
 */
export function followTextLink(link: string, place: { x: number; y: number }): boolean {
    const announcements = classes.find('ChatAnnounce') as Announcements | undefined;
    return announcements?.onLink ? announcements.onLink(link, place) : Logic.checkLinkOpen2(link);
}

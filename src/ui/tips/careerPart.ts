/** What a text says to a career: its own one of exactly three parts, else the first part. */
export function careerOrFirst(text: string, separator: '&' | '|', career: number): string {
    const parts = text.split(separator);
    return (parts.length === 3 && parts[career - 1]) || (parts[0] ?? '');
}

export const careerPart = (text: string, career: number): string => careerOrFirst(text, '|', career);

/*
 * Holds the story as plain data, together with the formats of its codes. Numbers are not written
 * down: a chapter's or quest's place in its list, counted from 1, is its number, and GroupCode and
 * QuestCode turn that into a code.
 */
namespace Tarvo.Server.Content;

/// <summary>The main story, chapter by chapter. Each quest opens the next; the last one of a chapter has its boss.</summary>
static class Chapters
{
    /// <summary>
    /// Land ends up in the names of assets, such as battle_bg_shore.
    /// </summary>
    public sealed record Chapter(string Title, string Subtitle, string Land, Quest[] Quests);

    /// <param name="Waves">Enemy numbers, wave by wave.</param>
    public sealed record Quest(string Title, string About, int Level, int[][] Waves);

    /// <summary>
    /// Adding at the end keeps existing codes; inserting shifts the later ones. Each quest needs at
    /// least one wave, and enemy numbers begin at 1.
    /// </summary>
    public static readonly IReadOnlyList<Chapter> All =
    [
        new(
            "第1章",
            "白紙の海へ",
            "shore",
            [
                new(
                    "はじまりの桟橋",
                    "こぼれたインクが桟橋をふさいでいる。まずは腕だめし。",
                    1,
                    [
                        [1, 1],
                    ]
                ),
                new(
                    "灯台への坂道",
                    "灯台から、助けを呼ぶ光。",
                    2,
                    [
                        [1, 2],
                        [2, 2],
                    ]
                ),
                new(
                    "忘れられた下書き",
                    "坂の途中で、丸めた紙が泣いている。",
                    3,
                    [
                        [3, 1],
                        [3, 3],
                    ]
                ),
                new(
                    "付箋だらけの書庫",
                    "大切な地図が、付箋の下に隠れてしまった。",
                    4,
                    [
                        [5, 5],
                        [5, 2, 5],
                    ]
                ),
                new(
                    "紙魚の晩餐",
                    "物語の結末を食べる主に、おかわりはない。",
                    5,
                    [
                        [1, 5, 2],
                        [6],
                    ]
                ),
            ]
        ),
    ];

    public static string GroupCode(int chapter) => $"chapter_{chapter:D4}";

    /// <summary>
    /// Chapter 1, quest 5 gives quest_01_0005. The widths are minimums, so larger numbers are not
    /// cut off.
    /// </summary>
    public static string QuestCode(int chapter, int quest) => $"quest_{chapter:D2}_{quest:D4}";
}

/*
 * Writes a contest's main row, its two sections and its parts in a single call to Add. The
 * sections split the time without a gap: the challenge runs over the given days, and the display
 * follows for ShownFor days. Both ends are also in the main row, as AggregateAt and AccessEndAt,
 * so they must be changed together.
 */
namespace Tarvo.Server.Content;

/// <summary>Makes the rows of a contest that comes round without a fair.</summary>
static class RegularRows
{
    /// <summary>The number of days after its end on which the results are shown.</summary>
    const double ShownFor = 1;

    /// <param name="contents">Its parts. Clients take the first one for its quests.</param>
    public static void Add(
        Tables tables,
        string code,
        string name,
        RegularMaster.KIND kind,
        Days days,
        params IEnumerable<(RegularContentsMaster.KIND Kind, string Code)> contents
    )
    {
        tables.Add(
            new RegularMaster
            {
                Code = code,
                Name = name,
                Priority = 1,
                AssetName = code,
                AggregateAt = tables.To(days),
                AccessEndAt = tables.To(days, ShownFor),
                Kind = kind,
            }
        );
        AddSection(RegularSectionMaster.KIND.Challenge, tables.From(days), tables.To(days));
        AddSection(RegularSectionMaster.KIND.Display, tables.To(days), tables.To(days, ShownFor));
        // A part's code is made of its own code and kind, without the contest's, so that pair has
        // to be unique among all contests.
        tables.Add(
            contents.Select(content => new RegularContentsMaster
            {
                Code = $"{content.Code}_{content.Kind}".ToLowerInvariant(),
                RegularCode = code,
                Kind = (int)content.Kind,
                KindCode = content.Code,
            })
        );

        // The section's name goes into its code in lower case, as in code_challenge and
        // code_display, which keeps the two rows apart.
        void AddSection(RegularSectionMaster.KIND section, string from, string to) =>
            tables.Add(
                new RegularSectionMaster
                {
                    Code = $"{code}_{section}".ToLowerInvariant(),
                    RegularCode = code,
                    Kind = (int)section,
                    TopAssetName = code,
                    BGMAssetName = "bgm_trial",
                    BeginningAt = from,
                    EndAt = to,
                    TipsCount = 2,
                }
            );
    }
}

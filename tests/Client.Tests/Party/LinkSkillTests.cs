/*
 * Checks LinkSkillChecker with tags written as short text, which the test turns into requirements
 * and numbered seals. The matches come back as seal numbers from 0. An expected null means that
 * the seals don't link, and empty text that they link without any seal being named.
 */
using Tarvo.Data.Master;
using Tarvo.Interface;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Party;

public sealed class LinkSkillTests
{
    /// <param name="seals">The tags of each seal, such as "sea night", separated by ", ". Names of persons are in capitals.</param>
    /// <param name="needs">The tag, how many seals need it, and "!" if the same person counts only once.</param>
    [Theory]
    [InlineData("sea, sea night, sea", "sea 2", "0 1")]
    [InlineData("sea, night", "sea 2", null)]
    [InlineData("sea night, night, sea", "sea 2, night 2", "0 2 1")]
    [InlineData("MIMO, MIMO, MIMO", "MIMO 2", "0 1")]
    [InlineData("MIMO, MIMO", "MIMO 2 !", null)]
    [InlineData("MIMO, MIMO", "MIMO 1 !", "0")]
    [InlineData("sea", "sea 2, sea 2", "0")]
    [InlineData("", "sea 0", null)]
    [InlineData("sea", "", "")]
    public void Seals_link_when_every_tag_is_there_often_enough(string seals, string needs, string? linked)
    {
        // The mere presence of a third word sets the flag: with "MIMO 2 !" two MIMO seals count as
        // one and don't link, while "MIMO 1 !" is met by seal 0.
        PassiveAbilityTagMaster[] required =
        [
            .. needs
                .Split(", ", StringSplitOptions.RemoveEmptyEntries)
                .Select(need => need.Split(' '))
                .Select(need => new PassiveAbilityTagMaster
                {
                    TagCode = need[0],
                    RequireNum = int.Parse(need[1]),
                    IsCountPersonNameDistinct = need.Length > 2,
                }),
        ];
        var sources = seals
            .Split(", ", StringSplitOptions.RemoveEmptyEntries)
            .Select(
                (tags, index) =>
                    KeyValuePair.Create(
                        $"{index}",
                        (IReadOnlyList<ILinkTag>)
                            [.. tags.Split(' ').Select(tag => new TagMaster { Code = tag, IsPersonName = tag == tag.ToUpperInvariant() })]
                    )
            );

        // The order of the matches follows the needs. For "sea 2, night 2" sea gives 0 and 2, and
        // night adds only 1, because seal 0 is already named.
        var isLinked = LinkSkillChecker.IsConditionFulFilled(required, sources, out var matches);

        Assert.Equal(linked is not null, isLinked);
        if (isLinked)
            Assert.Equal(linked, string.Join(' ', matches));
    }
}

/*
 * Works out which link abilities a deck's seals complete together, and which seals complete each
 * one. Of turns the seals into tag lists paired with their seal codes, Candidates narrows the
 * master data to links that share a tag with them, and LinkSkillChecker judges each candidate by
 * the tags from GetRequiredTags. No results are kept between calls.
 */
using Tarvo.Interface;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The link abilities that the seals of a deck have together.</summary>
public sealed class DeckLinks
{
    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    /// <returns>Each link with the seals that make it.</returns>
    public IReadOnlyList<(PassiveAbilityMaster Link, IReadOnlyList<SealDTO> Seals)> Of(IReadOnlyList<SealDTO> seals)
    {
        // A seal with Id 0 is an empty place. Pairs rather than a dictionary let two seals with
        // the same code both stay. It is an array because Candidates and then each check read it
        // again.
        KeyValuePair<string, IReadOnlyList<ILinkTag>>[] sources =
        [
            .. seals
                .Where(static seal => seal.Id != 0)
                .Select(static seal => KeyValuePair.Create(seal.SealCode, (IReadOnlyList<ILinkTag>)[.. seal.TagMasterDic?.Values ?? []])),
        ];
        List<(PassiveAbilityMaster, IReadOnlyList<SealDTO>)> links = [];
        // The matches are seal codes, so seals that share a code are listed together for the link.
        foreach (var link in Candidates(sources))
            if (LinkSkillChecker.IsConditionFulFilled(GetRequiredTags(link.Code), sources, out var matches))
                links.Add((link, [.. seals.Where(seal => seal.Id != 0 && matches.Contains(seal.SealCode))]));
        return links;
    }

    /// <summary>Returns all links that any of the seals has a tag for.</summary>
    IEnumerable<PassiveAbilityMaster> Candidates(IEnumerable<KeyValuePair<string, IReadOnlyList<ILinkTag>>> sources) =>
        sources
            .SelectMany(static source => source.Value)
            .Select(static tag => tag.Code)
            .Distinct()
            .SelectMany(_passiveAbilityMasterModel.GetPassiveAbilityTagMastersByTagCode)
            .Select(static row => row.PassiveAbilityCode)
            .Distinct()
            .Select(_passiveAbilityMasterModel.GetMaster)
            .OfType<PassiveAbilityMaster>();

    IReadOnlyList<ILinkRequiredTag> GetRequiredTags(string abilityCode) =>
        [.. _passiveAbilityMasterModel.GetPassiveAbilityTagMasterByPassiveAbilityCode(abilityCode)?.Values ?? []];
}

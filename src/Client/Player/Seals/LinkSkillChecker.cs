using Tarvo.Interface;

namespace Tarvo.Model;

/// <summary>Checks whether a set of seals triggers a link ability, and which of them contribute to it.</summary>
public static class LinkSkillChecker
{
    /// <summary>A seal that has a required tag.</summary>
    sealed record CompareTag(string SealCode, string TagCode, bool IsNameTag, bool AlreadyExistsTag, bool IsCountPersonNameDistinct)
    {
        /// <summary>Whether this is the same person again, who doesn't count twice.</summary>
        public bool IsNotCountTag => IsNameTag && IsCountPersonNameDistinct && AlreadyExistsTag;
    }

    /// <param name="sourceTagDic">The tags of each seal. If there are more seals than needed, the first ones count.</param>
    public static bool IsConditionFulFilled(
        IReadOnlyList<ILinkRequiredTag> requiredTags,
        IEnumerable<KeyValuePair<string, IReadOnlyList<ILinkTag>>> sourceTagDic,
        out IReadOnlyList<string> matchSealCodes
    )
    {
        var groups = CreateCompareDataList(requiredTags, sourceTagDic).ToLookup(static tag => tag.TagCode);
        var (fulfilled, matches) = CheckConditions(requiredTags, groups);
        matchSealCodes = [.. matches.Distinct()];
        return fulfilled == requiredTags.Count;
    }

    static (int Fulfilled, List<string> Matches) CheckConditions(
        IReadOnlyList<ILinkRequiredTag> requiredTags,
        ILookup<string, CompareTag> groups
    )
    {
        List<string> matches = [];
        var fulfilled = 0;
        foreach (var required in requiredTags)
        {
            if (!groups.Contains(required.TagCode))
                continue;
            var counted = groups[required.TagCode].Where(static tag => !tag.IsNotCountTag).ToArray();
            if (counted.Length < required.RequireNum)
                continue;
            matches.AddRange(counted.Take(required.RequireNum).Select(static tag => tag.SealCode));
            fulfilled++;
        }
        return (fulfilled, matches);
    }

    static List<CompareTag> CreateCompareDataList(
        IReadOnlyList<ILinkRequiredTag> requiredTags,
        IEnumerable<KeyValuePair<string, IReadOnlyList<ILinkTag>>> sourceTagDic
    )
    {
        List<CompareTag> found = [];
        foreach (var (sealCode, tags) in sourceTagDic)
        foreach (var required in requiredTags)
            if (tags.FirstOrDefault(tag => tag.Code == required.TagCode) is { } tag)
                found.Add(
                    new(
                        sealCode,
                        tag.Code,
                        tag.IsPersonName,
                        tag.Code.Length > 0 && found.Exists(other => other.TagCode == tag.Code),
                        required.IsCountPersonNameDistinct
                    )
                );
        return found;
    }
}

namespace Tarvo.Server.Content;

/// <summary>Makes what a map shows besides its quests: signposts, and stars that appear and disappear.</summary>
static class MapRows
{
    /// <param name="target">The group that the sign lists or leads to; for a sign that does neither, its own name.</param>
    public static void AddSign(
        Tables tables,
        string map,
        QuestMapContentsMaster.KIND kind,
        string target,
        string title,
        string releasedBy = "",
        Days? days = null
    ) =>
        tables.Add(
            new QuestMapContentsMaster
            {
                Code = $"{map}_{target}",
                QuestGroupCode = map,
                Kind = (int)kind,
                KindCode = target,
                MapObjectName = "sign_" + target,
                MapDisplayName = title,
                ReleaseQuestCode = releasedBy,
                BeginningAt = tables.From(days),
                EndAt = tables.To(days),
            }
        );

    /// <param name="codes">Quests that have to be open, or the item to count.</param>
    /// <param name="value">The required amount of the item, or a time.</param>
    public static void AddEffect(
        Tables tables,
        string map,
        QuestMapEffectConditionMaster.CONDITION_KIND kind,
        string codes = "",
        string value = ""
    )
    {
        var name = $"effect_{kind}".ToLowerInvariant();
        var code = $"{map}_{name}";
        tables.Add(
            new QuestMapEffectMaster
            {
                Id = tables.Next<QuestMapEffectMaster>(),
                Code = code,
                QuestGroupCode = map,
                ConditionCodesText = code,
                MapObjectName = name,
            }
        );
        tables.Add(
            new QuestMapEffectConditionMaster
            {
                Id = tables.Next<QuestMapEffectConditionMaster>(),
                Code = code,
                Kind = (int)kind,
                KindCodes = codes,
                KindValue = value,
            }
        );
    }
}

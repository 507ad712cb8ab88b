/*
 * Turns one JSON event into its kind and a list of typed data, which BattleEventHandler matches by
 * type. Everything is read during construction, so a malformed event fails before any model
 * changes.
 */
using System.Text.Json;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Json;

namespace Tarvo.Model.Battle;

/// <summary>An event in a message, with its kind as the server writes it.</summary>
public sealed class HandlerAction(JsonElement json)
{
    public string InfoType { get; } = json.GetProperty("info_type").GetString() ?? "";

    /// <summary>Empty for kinds without further data.</summary>
    public IReadOnlyList<BaseInfo> Infos { get; } = SetInfo(json.GetProperty("info_type").GetString(), json.GetProperty("info"));

    /// <summary>
    /// Kinds with data give exactly one entry, except the seal moves, which give one per seal and
    /// possibly none. An unknown kind gives an empty list, but its "info" property must still
    /// exist.
    /// </summary>
    static IReadOnlyList<BaseInfo> SetInfo(string? infoType, JsonElement info) =>
        infoType switch
        {
            "sync_all" => [Read<SyncAllInfo>(info)],
            "ability" => [Read<ActionInfo>(info)],
            "reflection" => [Read<ReflectionInfo>(info)],
            "buff_notify" => [Read<BuffInfo>(info)],
            "hot_dot" => [Read<HotDotInfo>(info)],
            "hp_consumption" => [Read<HpConsumptionInfo>(info)],
            "prepare_stance" => [Read<StanceInfo>(info)],
            "special_use_result" => [Read<SpecialResultInfo>(info)],
            "gush_enemy" => [Read<UnitInfo>(info)],
            "seal_use_result" => [Read<SealResultInfo>(info)],
            "seal_into_deck" or "seal_into_hand" or "seal_into_used" or "seal_into_remove" =>
            [
                .. info.GetProperty("seals").EnumerateArray().Select(Read<SealInfo>),
            ],
            _ => [],
        };

    /// <summary>
    /// A JSON null deserializes to null; throwing here keeps null entries out of the list.
    /// </summary>
    static T Read<T>(JsonElement info)
        where T : BaseInfo => info.Deserialize<T>(RecordJson.Options) ?? throw new JsonException($"A {typeof(T).Name} is missing.");
}

using System.Globalization;
using static Tarvo.Data.DTO.BattleDTO;

namespace Tarvo.Model.Battle;

/// <summary>The calls that begin and end a battle, and the query for its state on the battle server.</summary>
public sealed class BattleProxy(CoreModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/battles";
    static readonly TimeSpan _modeTimeout = TimeSpan.FromSeconds(5);

    public Task<BattleStartDTO> Create(string questCode, IReadOnlyList<long> unitIds, bool isUseQuestBuff) =>
        PostJson<BattleStartDTO>(
                Path + "/start",
                new()
                {
                    ["party_kind"] = 0,
                    ["quest_code"] = questCode,
                    ["unit_ids"] = unitIds,
                    ["is_use_quest_buff"] = isUseQuestBuff,
                }
            )
            .OrThrow();

    public Task<ApiAnswer<BattleFinishDTO>> Finish() => PostJson<BattleFinishDTO>(Path + "/finish", []);

    /// <summary>Returns ERROR if the state can't be found out. Never throws.</summary>
    public async Task<BattleModeKind> CurrentBattleMode()
    {
        try
        {
            using var call = HttpCall.Get(ModeUrl(caller.BattleServerURL, caller.BattleID));
            call.Timeout = _modeTimeout;
            call.Headers[CoreModel.BATTLE_SERVER_INDEX_HEADER] = caller.BattleServerIndex.ToString(CultureInfo.InvariantCulture);
            var answer = await call.Send();
            if (answer.IsSuccess)
                return ReadMode(answer.Text);
            Caller.CrashReports.SendErrorLog(new HttpRequestException(answer.Error));
            // The server fails for a battle that is over, since it has forgotten it.
            return answer.Status == 500 ? BattleModeKind.FINISHED : BattleModeKind.ERROR;
        }
        catch (UriFormatException error)
        {
            Caller.CrashReports.SendErrorLog(error);
            return BattleModeKind.ERROR;
        }
    }

    /// <summary>The battle server takes HTTP requests on the same address as its socket.</summary>
    internal static string ModeUrl(string socketUrl, long battleId) =>
        (socketUrl.StartsWith("ws", StringComparison.Ordinal) ? "http" + socketUrl[2..] : socketUrl) + $"/mode/{battleId}";

    /// <summary>Ignores everything but the digits and their sign.</summary>
    internal static BattleModeKind ReadMode(string text) =>
        int.TryParse(string.Concat(text.Where(static c => char.IsAsciiDigit(c) || c == '-')), CultureInfo.InvariantCulture, out var mode)
            ? (BattleModeKind)mode
            : BattleModeKind.ERROR;
}

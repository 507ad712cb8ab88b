namespace Tarvo.Data.MiniGame;

/// <summary>A random draw or an action in a run of the mini game.</summary>
public sealed record GameHistory
{
    public const string GameStart = "game_start",
        GameFinish = "game_finish",
        SelectHand = "select_hand",
        RerollHands = "reroll_hands",
        PickSealCategory = "pick_seal_category",
        PickNormalCard = "pick_normal_card",
        PickHeadCard = "pick_head_card";

    public string Type { get; init; } = "";
    public uint RandomValue { get; init; }
    public int RandomMax { get; init; }
    public int RandomIndex { get; init; }

    /// <summary>-1 for the field.</summary>
    public int HandIndex { get; init; }

    /// <summary>The code of the drawn seal, or the number of the category.</summary>
    public string Result { get; init; } = "";
    public long BeforeScore { get; init; }
    public float BeforeTimeLeft { get; init; }
    public int BeforeHandCountdown { get; init; }
    public long Score { get; init; }
    public float TimeLeft { get; init; }
    public int HandCountdown { get; init; }

    /// <summary>Seconds since the play screen was loaded.</summary>
    public float Timestamp { get; init; }
}

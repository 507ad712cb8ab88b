/*
 * Keeps the result of one draw or exchange for the presentation, together with a reactive state
 * that the callers move along. SetGachaResult stores the picks and rolls the look of each box
 * once; the state is then set back to Initializing. Skips go out as signals, and skipping
 * everything also sets a flag that the next result clears. The summary is computed from the stored
 * picks on demand.
 */
using static Tarvo.Data.DTO.RewardItemForEffectWrap;

namespace Tarvo.Model;

/// <summary>The draw that the result screen presents, and the progress of the presentation.</summary>
public sealed class GachaResultSceneModel : BaseModel
{
    public enum StateEnum
    {
        Initializing = 0,
        OpenBox = 1,
        AlignDravels = 2,
        GetItem = 3,
        ShowResult = 4,
        ShowAllItems = 5,
        ShowButtons = 6,
    }

    /// <summary>A possible look of a leader's box, with its relative frequency.</summary>
    public readonly record struct DecisionState(DecisionsStateEnum State, float Prob);

    /// <summary>
    /// The weights are relative to their sum, so they needn't add up to 100. As they do here, God
    /// comes up in 10 of 100 rolls on average.
    /// </summary>
    static readonly DecisionState[] _decisionsStateProb =
    [
        new(DecisionsStateEnum.God, 10),
        new(DecisionsStateEnum.Promotion, 30),
        new(DecisionsStateEnum.PromotionR, 40),
        new(DecisionsStateEnum.PromotionSR, 20),
    ];

    /// <summary>In per cent.</summary>
    const float DecisionSpecialBoxProb = 1;

    readonly ReactiveProperty<StateEnum> _state = new(StateEnum.Initializing);
    readonly Signal _innerSkipCommand = new();
    readonly Signal _allSkipCommand = new();

    public StateEnum State => _state.Value;
    public Observable<StateEnum> StateObservable => _state;
    public Observable<Unit> InnerSkipObservable => _innerSkipCommand;
    public Observable<Unit> AllSkipObservable => _allSkipCommand;

    public IReadOnlyList<GachaDTO> Gachas { get; private set; } = [];
    public IReadOnlyList<GachaCeilingDTO> GachaCeilingDTOs { get; private set; } = [];
    public IReadOnlyList<RewardItemForEffectWrap> GachaResultPicks { get; private set; } = [];
    public IReadOnlyList<ItemDTO> GachaResultExtendItems { get; private set; } = [];

    /// <summary>Whether this draw comes in the special box.</summary>
    public bool DecisionSpecialBox { get; set; }

    /// <summary>Whether the player has skipped this draw's entire presentation.</summary>
    public bool IsAllSkip { get; set; }
    public int GachaResultIndex { get; set; }

    /// <summary>The data confirmed before the draw, which drawing again reuses.</summary>
    public GachaLotConfirmDialogData? GachaLotConfirmDialogData { get; private set; }

    /// <summary>The points before the draw.</summary>
    public int BeforeCeilingPoint { get; private set; }

    /// <summary>The mixer group for the presentation's sounds, so that they follow the player's volume.</summary>
    public static AudioMixerGroup SeAudioMixerGroup => AudioMixer.Main.Se;

    /// <summary>
    /// Accepts a move from any state to any other, so keeping the order is up to the caller.
    /// </summary>
    public void SetState(StateEnum state) => _state.Value = state;

    public void RunInnerSkip() => _innerSkipCommand.Send();

    public void RunAllSkip()
    {
        // The flag is set before the signal, so that a listener checking it already sees true.
        IsAllSkip = true;
        _allSkipCommand.Send();
    }

    public void SetGachaConfirmDialogData(GachaLotConfirmDialogData data) => GachaLotConfirmDialogData = data;

    public void SetBeforeCeilingPoint(int point) => BeforeCeilingPoint = point;

    /// <summary>
    /// Takes over a new result. The picks need their master rows by now, because both the box looks
    /// and the special box depend on the unit found in them.
    /// </summary>
    public void SetGachaResult(
        IReadOnlyList<GachaDTO> gachaDTOs,
        IReadOnlyList<GachaCeilingDTO> gachaCeilingDTOs,
        IReadOnlyList<RewardItem2DTO> gachaResultPicks,
        IReadOnlyList<ItemDTO> gachaResultExtendItems
    )
    {
        IsAllSkip = false;
        Gachas = gachaDTOs;
        GachaCeilingDTOs = gachaCeilingDTOs;
        // The looks are rolled here and stored in a list. A lazy query would roll again at each
        // enumeration, and a box could change its look midway.
        GachaResultPicks =
        [
            .. gachaResultPicks.Select(pick => new RewardItemForEffectWrap { RewardItem = pick, DecisionsState = Decide(pick) }),
        ];
        GachaResultExtendItems = gachaResultExtendItems;
        // Only a draw with at least one leader rolls for the special box. A roll of 0.004 gives
        // 0.4, which is below 1 and wins; 0.02 gives 2 and doesn't.
        DecisionSpecialBox = gachaResultPicks.Any(IsHead) && GameRandom.NextDouble() * 100 < DecisionSpecialBoxProb;
    }

    /// <summary>Everything that the draw brought, with equal items added up. Converted rewards are listed as the resulting items.</summary>
    public IReadOnlyList<RewardItemPartDTO> GetPicksSummary()
    {
        var summary = new List<RewardItemPartDTO>();
        foreach (var pick in GachaResultPicks.Select(wrap => wrap.RewardItem))
        {
            // Both icons of a pick count, so one pick can add to two entries.
            PickSummary(summary, pick.MainIcon);
            if (pick.SubIcon is not null)
                PickSummary(summary, pick.SubIcon);
        }
        return summary;
    }

    /// <summary>
    /// Adds a reward to the entry with the same item, or appends a new one. Appended rewards are
    /// copied, since later quantities are added to the entry: otherwise the pick itself would grow,
    /// and a second summary would count too much. Rewards with neither an item master nor exchange
    /// items, such as a plain unit, stay separate entries.
    /// </summary>
    static void PickSummary(List<RewardItemPartDTO> result, RewardItemPartDTO reward)
    {
        if (reward.ItemMaster is null && reward.ExchangeItems.Count > 0)
        {
            // A reward converted into 5 of an item that is already listed with 10 raises that
            // entry to 15 and doesn't appear itself.
            foreach (var item in reward.ExchangeItems)
                if (Known(item.ItemMaster?.Code) is { } sum)
                    sum.Quantity += item.ItemAmount;
                else
                    result.Add(
                        new()
                        {
                            ItemCode = item.ItemCode,
                            Quantity = item.ItemAmount,
                            ItemMaster = item.ItemMaster,
                        }
                    );
        }
        else if (Known(reward.ItemMaster?.Code) is { } sum)
            sum.Quantity += reward.Quantity;
        else
            result.Add(reward.DeepCopy());

        // Null has to be ruled out first: it would equal the missing code of any entry without an
        // item master, and unrelated rewards would be added up.
        RewardItemPartDTO? Known(string? code) => code is null ? null : result.Find(entry => entry.ItemMaster?.Code == code);
    }

    /// <summary>Chooses the look of a box: by rarity for most units, at random for a leader.</summary>
    static DecisionsStateEnum Decide(RewardItem2DTO pick)
    {
        if (IsHead(pick))
            return PickDecisionState(_decisionsStateProb);
        // A pick that isn't a unit has no rarity here and falls through to Normal, as do all
        // rarities other than 2 and 3.
        return Unit(pick)?.Rarity switch
        {
            2 => DecisionsStateEnum.Rare,
            3 => DecisionsStateEnum.Rainbow,
            _ => DecisionsStateEnum.Normal,
        };
    }

    /// <summary>
    /// Picks an entry by weight; the table must not be empty. With weights 10, 30, 40 and 20, a
    /// roll of 0.25 starts at 25, drops to 15 after the first and to -15 after the second, so the
    /// second is chosen.
    /// </summary>
    static DecisionsStateEnum PickDecisionState(IReadOnlyList<DecisionState> table)
    {
        var rest = GameRandom.NextDouble() * table.Sum(entry => entry.Prob);
        foreach (var entry in table)
            if ((rest -= entry.Prob) <= 0)
                return entry.State;
        // Reached only if rounding leaves a small rest above zero after the last entry.
        return table[^1].State;
    }

    static bool IsHead(RewardItem2DTO pick) => Unit(pick)?.Category == UnitEnum.CATEGORY.Head;

    /// <summary>
    /// Counts a pick as a unit only if its main icon has neither an item nor a seal master;
    /// otherwise the result is null.
    /// </summary>
    static Data.Master.UnitMaster? Unit(RewardItem2DTO pick) =>
        pick.MainIcon is { ItemMaster: null, SealMaster: null } ? pick.MainIcon.UnitMaster : null;
}

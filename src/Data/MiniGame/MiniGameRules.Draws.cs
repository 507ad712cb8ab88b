/*
 * Draws the seals for the hands, the field and the upcoming heads, and records each draw in
 * _histories. PickCategory and PickSeal each use up one random value and add one record, so any
 * change to the number or order of their calls changes the replayed history. DealFirstHands fills
 * the slots at the start, UpdateHands refills one after a hit, and Reroll redraws them all.
 * NextHeads holds each slot's countdown and the head drawn ahead for it.
 */
using System.Globalization;
using Tarvo.Data.Master;
using Category = Tarvo.Data.Enum.Share.SealEnum.UNIT_CATEGORY;

namespace Tarvo.Data.MiniGame;

// Client and server must agree on the order of the random numbers, and on how each becomes an index.
public sealed partial class MiniGameRules
{
    /// <summary>
    /// Stands in for a slot when drawing for the field. Countdown checks for it, so it isn't used
    /// as an index into NextHeads.
    /// </summary>
    const int Field = -1;

    /// <summary>The weight of each ordinary category.</summary>
    const int Weight = 30;

    readonly Func<uint> _randomValue;
    readonly ILookup<Category, SealMaster> _seals;
    readonly SealMaster[] _hands = new SealMaster[HandCount];

    /// <summary>Replaces all hands. Ordinary seals get different categories, and a head becomes one of another kind.</summary>
    public void Reroll()
    {
        // Must precede the draws: a replay reads the next action at the position where its own
        // records end.
        _histories.Add(Moment() with { Type = GameHistory.RerollHands, BeforeHandCountdown = -1, HandCountdown = -1 });
        var pickList = PickList();
        for (var slot = 0; slot < HandCount; slot++)
        {
            // Redraws the head already announced for this slot, before the hand itself. Swapping
            // the two would assign the random values differently.
            if (Countdown(slot) == 1)
                AnnounceHead(slot, except: NextHeads[slot].SealMaster?.Kind);
            // A head takes no category from the list, so the ordinary slots still choose among
            // those left.
            if (_hands[slot].IsHead)
            {
                _hands[slot] = PickSeal(Heads(except: _hands[slot].Kind), slot);
                continue;
            }

            var category = PickCategory(pickList, slot, new() { Timestamp = Timestamp });
            _hands[slot] = PickSeal(_seals[category], slot);
            pickList.Remove(category);
        }

        Rerolled?.Invoke();
    }

    static List<Category> PickList() => [Category.Angel, Category.Amulet, Category.Devil];

    void DealFirstHands()
    {
        var pickList = PickList();
        for (var slot = 0; slot < HandCount; slot++)
        {
            // Together with RemoveAt, this deals Angel, Amulet and Devil in list order. Only the
            // seal within each category is random.
            _hands[slot] = PickSeal(_seals[PickCategory(pickList, slot, new() { Timestamp = Timestamp }, takesFirst: true)], slot);
            pickList.RemoveAt(0);
        }
    }

    /// <summary>Refills the slot whose play hit.</summary>
    void UpdateHands()
    {
        var (slot, next) = (SelectHandIndex, NextHeads[SelectHandIndex]);
        // An announced head is dealt without a new draw. Otherwise the new seal differs from all
        // hands and the field; the slot still holds the seal just played.
        _hands[slot] = next.SealMaster
            ?? PickSeal(_seals[PickCategory(LimitedPickList(slot), slot, Moment())].Except([.. _hands, TargetSealMaster]), slot);
        // From 2, a hit leaves 1 and announces a head. The next hit deals that head, reaches 0 and
        // resets.
        next.RemainingPickCountUntilHead--;
        if (Countdown(slot) == 1)
            AnnounceHead(slot);
        else if (Countdown(slot) == 0)
            next.Reset();
        HandsUpdated?.Invoke(_hands[slot]);
    }

    /// <summary>Returns the categories, except for one that the other slots and the field already have twice.</summary>
    List<Category> LimitedPickList(int slot)
    {
        var shown = _hands.Where((_, index) => index != slot).Append(TargetSealMaster).ToList();
        return PickList()
            .FindAll(category => shown.Count(seal => seal.Category == category) < DefineValue.MINI_GAME_SOME_THING_CAN_EXIST_LIMIT);
    }

    void AnnounceHead(int slot, SealEnum.KIND? except = null) =>
        NextHeads[slot].SealMaster = PickSeal(Heads(except), slot, GameHistory.PickHeadCard);

    /// <summary>
    /// Intellect heads need a pick left, but PlayHead uses it up only when one is played, not when
    /// drawn. Without an exception, no kind is excluded.
    /// </summary>
    IEnumerable<SealMaster> Heads(SealEnum.KIND? except) =>
        _seals[Category.Head].Where(head => head.Kind != except && (head.Kind != SealEnum.KIND.Intellect || _healTypeHeadPicks >= 1));

    /// <param name="record">Provides score and time, if they are recorded.</param>
    /// <param name="takesFirst">Whether to take the first category. Even then, this uses up a random value.</param>
    Category PickCategory(List<Category> pickList, int slot, GameHistory record, bool takesFirst = false)
    {
        var (value, total) = (_randomValue(), pickList.Count * Weight);
        // Three categories give a total of 90. A value of 100 becomes index 10, the first
        // category, and 75 stays 75, the third.
        var index = takesFirst ? 0 : (int)(value % (uint)total);
        var category = pickList[index / Weight];
        _histories.Add(
            record with
            {
                Type = GameHistory.PickSealCategory,
                RandomValue = value,
                RandomMax = total,
                RandomIndex = index,
                HandIndex = slot,
                Result = ((int)category).ToString(CultureInfo.InvariantCulture),
            }
        );
        return category;
    }

    SealMaster PickSeal(IEnumerable<SealMaster> seals, int slot, string type = GameHistory.PickNormalCard)
    {
        var candidates = seals.ToList();
        if (candidates.Count == 0)
            throw new InvalidOperationException("The mini game has too few seals to draw from.");
        var value = _randomValue();
        // The index depends on the order of the candidates, which the constructor fixes by sorting
        // seals by code.
        var index = (int)(value % (uint)candidates.Count);
        _histories.Add(
            Moment() with
            {
                Type = type,
                RandomValue = value,
                RandomMax = candidates.Count,
                RandomIndex = index,
                HandIndex = slot,
                Result = candidates[index].Code,
                BeforeHandCountdown = Countdown(slot),
                HandCountdown = Countdown(slot),
            }
        );
        return candidates[index];
    }
}

/*
 * Holds the pictures of all login bonuses and shows them in turn. CreateLoginBonus queues a code,
 * loads its picture, fills in texts and cards and keeps it inactive. UpdateViewingLoginBonus then
 * takes the next code, swaps the pictures and waits for the animations, after which PickUpNextItem
 * can mark the card of the coming day. The dictionaries are keyed by bonus code, and a code
 * without an entry simply has nothing to show.
 */
using System.Globalization;
using SkiaSharp;
using Tarvo.Data.Enum;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One day's reward, and its amount.</summary>
public sealed record LoginBonusReward(ItemMaster ItemMaster, int Amount)
{
    public bool IsSeal => ItemMaster.Kind == ItemMaster.ITEM_KIND.Seal;
}

/// <summary>Shows one login bonus after the other, each in a picture of its own.</summary>
public sealed class LoginBonusUIView : BaseView
{
    readonly AudioSource _audioSource = new() { Group = AudioMixer.Main.Se };
    readonly Image _blackModalObject = new() { Color = SKColors.Black };
    readonly Label _tapText = Ui.Text(Type.OnPicture, "クリックで次へ");
    /// <summary>
    /// Names of the assets being loaded now, by which a second bonus with the same asset knows to
    /// wait.
    /// </summary>
    readonly List<string> _loadingAssetNames = [];
    /// <summary>
    /// Cards whose reward is a seal. The view just collects them; the presenter has the master data
    /// to fill them.
    /// </summary>
    readonly List<(SceneObject Slot, ItemMaster ItemMaster)> _rewardSealParents = [];
    readonly Queue<string> _loginBonusCodeQueue = [];
    /// <summary>
    /// Today is null if the picture has no card for the day just received.
    /// </summary>
    readonly Dictionary<string, (SceneObject Picture, RewardItemView? Today)> _loginBonusAssets = [];
    /// <summary>
    /// Has no entry on a bonus's last day, or when no later card is left.
    /// </summary>
    readonly Dictionary<string, RewardItemView> _nextRewardItems = [];
    readonly SceneObject _pictures = Ui.Layer("Pictures");

    public LoginBonusUIView()
    {
        Place.Stretch();
        _blackModalObject.Place.Stretch();
        _tapText.OnScreen(760, 1010, 400, 44, LayoutAlign.LowerCenter);
        // Gives the whole screen a surface for the pointer, so that a tap counts anywhere.
        Object.Add(new Image { Color = SKColors.Transparent });
        // The order is from back to front: the black cover comes last to hide everything while the
        // pictures are built.
        this.With(_audioSource)
            .With(new PointerTrigger())
            .Put(Ui.Backdrop(Art.Land.Meadow, 3), _pictures, _tapText.Hidden(), _blackModalObject.Hidden());
    }

    public IReadOnlyList<(SceneObject Slot, ItemMaster ItemMaster)> RewardSealParents => _rewardSealParents;
    public int LoginBonusCodeQueueCount => _loginBonusCodeQueue.Count;
    public string CurrentLoginBonusCode { get; private set; } = "";
    public AudioMixerGroup? MixerGroup => _audioSource.Group;

    public void SetActiveBlackModal(bool isActive) => _blackModalObject.Object.Active = isActive;

    /// <summary>Shows the hint that a tap continues.</summary>
    public void SetActiveTapText(bool isActive) => _tapText.Object.Active = isActive;

    public void PlayLoginBonusShowSE() => this.PlaySound("open").Forget();

    // --- building

    /// <summary>
    /// Bonuses are shown in the order of these calls, whichever picture is loaded first. One whose picture is missing still has its turn,
    /// so that the player learns about the reward.
    /// </summary>
    public async Task CreateLoginBonus(
        LoginBonusDTO loginBonus,
        LoginBonusMaster loginBonusMaster,
        LoginBonusConditionMaster? loginBonusConditionMaster,
        IReadOnlyList<LoginBonusReward> rewardItems
    )
    {
        // Must stay before the first await, since the queue's order is the order of the calls only
        // up to there.
        _loginBonusCodeQueue.Enqueue(loginBonusMaster.Code);
        var name = loginBonusMaster.AssetName;
        // Bonuses may share an asset, so this one waits until the earlier load of that name has
        // ended.
        if (_loadingAssetNames.Contains(name))
            await Wait.While(() => _loadingAssetNames.Contains(name), Gone);
        _loadingAssetNames.Add(name);
        ObjectTemplate? template;
        try
        {
            template = await LoadPrefabAsset(name);
        }
        finally
        {
            // Also runs when the load fails; otherwise a bonus waiting for this name would wait
            // until the screen is gone.
            _loadingAssetNames.Remove(name);
        }
        if (template is null)
            return;
        var picture = vInstantiate(template, _pictures);
        SetText(picture, loginBonus, loginBonusMaster, loginBonusConditionMaster, rewardItems.Count);
        // Kept off until its turn. The intro plays on enabling, so it must be switched on by
        // UpdateViewingLoginBonus.
        picture.Active = false;
        picture.GetInChildren<AnimationActionView>(inactive: true)?.AddEvent(PlayLoginBonusShowSE);
        var kept = SetRewardItems(picture, rewardItems, loginBonus.PreviousReceiveDay);
        _loginBonusAssets[loginBonusMaster.Code] = (picture, kept.Find(slot => slot.Day == loginBonus.PreviousReceiveDay));
        // The end itself no longer belongs to the bonus: an end at 00:00:00 on the 8th becomes
        // 23:59:59 on the 7th, and that day counts as the last. No next card is marked then, as
        // there is no tomorrow for this bonus.
        var isLastDay = GameDay.Of(loginBonusMaster.EndAt.AddSeconds(-1)) == GameDay.Of(ServerTime.Now);
        if (!isLastDay && kept.Find(slot => slot.Day > loginBonus.PreviousReceiveDay) is { } next)
            _nextRewardItems[loginBonusMaster.Code] = next;
    }

    static void SetText(
        SceneObject picture,
        LoginBonusDTO loginBonus,
        LoginBonusMaster loginBonusMaster,
        LoginBonusConditionMaster? loginBonusConditionMaster,
        int scheduleMasterCount
    )
    {
        // Finds the labels by their component and kind, so a template may place them anywhere,
        // even in inactive objects.
        foreach (var text in picture.GetAllInChildren<LoginTextView>(inactive: true))
            text.SetText(
                text.GetKind switch
                {
                    LoginTextView.KIND.Name => loginBonusMaster.NaviName,
                    LoginTextView.KIND.Comment => loginBonusMaster.NaviComment,
                    _ => CreateTermText(loginBonus, loginBonusMaster, loginBonusConditionMaster, scheduleMasterCount),
                }
            );
    }

    /// <summary>Empty if the bonus has no end.</summary>
    public static string CreateTermText(
        LoginBonusDTO loginBonus,
        LoginBonusMaster loginBonusMaster,
        LoginBonusConditionMaster? loginBonusConditionMaster,
        int scheduleMasterCount
    )
    {
        // A real condition hides the general period. For new users it is worked out backwards from
        // the expiry: with 7 rewards and an expiry on the 8th at 12:00, the text runs from the 1st
        // to the 8th at 12:00. Other conditions show no period.
        if (loginBonusConditionMaster is { Kind: not LoginBonusEnum.CONDITION.NONE })
            return loginBonusConditionMaster.Kind == LoginBonusEnum.CONDITION.NEW_USER && loginBonus.ExpiredAtText.Length > 0
                ? $"開催期間 : {Day(loginBonus.ExpiredAt.AddDays(-scheduleMasterCount))} 〜 {Minute(loginBonus.ExpiredAt)}"
                : "";
        return loginBonusMaster.HasEndAt ? $"開催時期：{Day(loginBonusMaster.BeginningAt)} ～ {Minute(loginBonusMaster.EndAt)}" : "";

        // The invariant culture keeps the separators and the calendar the same on every system.
        static string Day(DateTime at) => at.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);
        static string Minute(DateTime at) => at.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);
    }

    /// <summary>Fills the cards with the rewards, matched by their order. Returns the cards of today and tomorrow.</summary>
    List<RewardItemView> SetRewardItems(SceneObject picture, IReadOnlyList<LoginBonusReward> rewardItems, int previousReceiveDay)
    {
        // Sorted by day, because the order in the tree needn't be the order of the days.
        var slots = picture.GetAllInChildren<RewardItemView>(inactive: true).OrderBy(static slot => slot.Day).ToList();
        foreach (var (slot, reward) in slots.Zip(rewardItems))
        {
            if (reward.IsSeal)
                _rewardSealParents.Add((slot, reward.ItemMaster));
            slot.Initialize(reward.ItemMaster.AssetName, reward.Amount, previousReceiveDay, reward.IsSeal);
        }
        // A picture may have more places than the bonus has days.
        foreach (var empty in slots.Skip(rewardItems.Count))
            empty.Object.Active = false;
        // After receiving day 3, these are the cards 3 and 4. Take leaves out the cards that were
        // hidden above.
        return [.. slots.Take(rewardItems.Count).Where(slot => slot.Day == previousReceiveDay || slot.Day == previousReceiveDay + 1)];
    }

    // --- showing

    public async Task UpdateViewingLoginBonus()
    {
        // Must be read before the code changes, or the picture to hide could no longer be found.
        // It is null on the first turn.
        var before = _loginBonusAssets.GetValueOrDefault(CurrentLoginBonusCode).Picture;
        CurrentLoginBonusCode = _loginBonusCodeQueue.Dequeue();
        // Both are null for a bonus whose picture is missing. The previous picture is still
        // hidden, and the method ends without waiting for an animation.
        var (picture, today) = _loginBonusAssets.GetValueOrDefault(CurrentLoginBonusCode);
        if (picture is not null)
            picture.Active = true;
        if (before is not null)
            before.Active = false;
        if (picture?.Get<ClipPlayer>() is { PlaysOnEnable: true } intro)
        {
            // Waits for the start first, because the clip may not be playing yet right after
            // enabling, and the second wait would then end at once.
            await Wait.Until(() => intro.IsPlaying, Gone);
            await Wait.While(() => intro.IsPlaying, Gone);
        }
        // Comes after the intro, so that the card's animation isn't lost while the board is still
        // appearing.
        if (today is not null)
            await today.PlayGetAnimation();
    }

    public void PickUpNextItem()
    {
        // Does nothing if CreateLoginBonus kept no next card for this bonus.
        if (_nextRewardItems.TryGetValue(CurrentLoginBonusCode, out var next))
            next.PickUpNextItem();
    }
}

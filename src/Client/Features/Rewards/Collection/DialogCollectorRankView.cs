/*
 * Shows the player's collector badge, the limits that come with the current level, and the rewards
 * of the next. PutBadges supplies the two badges, Initialize fills in the numbers and rewards, and
 * PlayRankUp swaps the old badge for the new. PutBadges must come before PlayRankUp, since the
 * clip addresses the badges by name.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The badge of the collector rank, its benefits, and the rewards of the next one.</summary>
public sealed class DialogCollectorRankView : BaseView
{
    /// <summary>
    /// Used both in the clip's tracks and as the names of the badges, so the two must match.
    /// </summary>
    const string Before = "Before";
    const string After = "After";

    /// <summary>The old book turns away, and the new one turns into view, enlarged for a moment.</summary>
    static readonly Clip _rankUp = new Clip("RankUp", 1.4f)
        .Active(Before, (0, true), (.5f, false))
        .Active(After, (0, false), (.5f, true))
        .Scale(Before, (0, 1), (.3f, 1.25f))
        .Turn(Before, (.3f, 0), (.5f, 90))
        .Turn(After, (.5f, -90), (.7f, 0))
        .Scale(After, (.5f, 1.25f), (.8f, 1.5f), (1.1f, 1.5f), (1.4f, 1));

    /// <summary>
    /// The badges swap at .5, when the old one has turned to 90 and the new one starts at -90. Both
    /// are edge-on then, so the change isn't noticed. Moving one of these times means moving the
    /// others.
    /// </summary>
    readonly ClipPlayer _collectorRankUpAnimation = new(_rankUp) { Unscaled = true };
    readonly Label _handCount = Ui.Text(Type.Number);
    readonly Label _crossPower = Ui.Text(Type.Number);
    readonly Label _regularCount = Ui.Text(Type.Number);
    readonly CustomButton _infoButton = Ui.Secondary("ランク一覧", size: 28);
    readonly RankRewardsView _rewardItemIcons = new(76);
    readonly HorizontalGroup _rewardItemObject;

    public DialogCollectorRankView()
    {
        _rewardItemObject = Ui.Row(Ui.Text(Type.Note, "次の\nランクで"), _rewardItemIcons).Gap(12);
        var limits = Ui.Column(
            Ui.Field("手札の枚数", _handCount),
            Ui.Field("デッキの枚数", _regularCount),
            Ui.Field("はじめのシールパワー", _crossPower),
            Ui.Text(Type.Note, "パワーが高いほど、シールが早く働く", TextAlign.MiddleLeft).FillAcross()
        );
        this.With(new VerticalGroup { Spacing = 20, Align = LayoutAlign.MiddleCenter })
            .Put(
                Ui.Row(_collectorRankUpAnimation.Named("Badge").Room(168, 168), limits.Gap(4).Grow()).Gap(32),
                Ui.Row(_rewardItemObject, Ui.Spacer(), _infoButton.Room(208, 68))
            );
    }

    public Observable<Unit> onClickInfoButton => _infoButton.Clicked;

    internal void PutBadges(Component before, Component after)
    {
        before.Place.Stretch();
        after.Place.Stretch();
        // The new badge stays hidden until the clip activates it.
        _collectorRankUpAnimation.Put(before.Named(Before), after.Named(After).Hidden());
    }

    public void Initialize(CollectionBookDTO book, IReadOnlyList<CollectorRankListItemView.RewardData> nextRewards)
    {
        // Without a level the three texts are empty, because a null in an interpolated string adds
        // nothing.
        var level = book.NowLevelMaster;
        (_handCount.Text, _crossPower.Text, _regularCount.Text) = (
            $"{level?.MaxHoldCountInHand}",
            $"{level?.InitialCost}",
            $"{level?.MaxRegularSealCount}"
        );
        // Hides the caption along with the icons when there are no next rewards.
        _rewardItemObject.Object.Active = nextRewards.Count > 0;
        _rewardItemIcons.SetRewardItems(nextRewards);
    }

    public Task PlayRankUp()
    {
        this.PlaySound("levelup").Forget();
        _collectorRankUpAnimation.Play();
        // The task ends when the clip stops playing, so a caller can wait for it. The sound isn't
        // awaited.
        return Wait.While(() => _collectorRankUpAnimation.IsPlaying, Gone);
    }
}

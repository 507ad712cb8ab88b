/*
 * Lays out one seal's details and fills them from the seal and the two items that pay for its next
 * steps. The constructor builds and wires the controls once. Initialize then shows a seal, and
 * calls SetupLimitBreakView and SetupReinforceView, which can also be called alone to refresh one
 * half. Clicks only leave through the observables; nothing here changes the seal. For a level-up,
 * PlayLevelUpAnimation blocks the main button and starts the clip, WaitLevelUpAnimation watches
 * the same clip, and the caller lifts the block with SetReinforceButtonTapGuard(false).
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View;

/// <summary>The selected seal: its character, its abilities, and the costs of its next steps.</summary>
public sealed class SealReinforceView : BaseView
{
    public const float Width = 804;
    public const float Height = 852;
    const float IconSize = 244;

    /// <summary>From here on, limit breaks are extra ones. They have no maximum to show.</summary>
    const int FirstExBreak = SealMaster.LIMIT_BREAK_MAX_COUNT + 1;

    /// <summary>
    /// Names both the clip and the animator's state, and Play finds the state by it, so the three
    /// have to agree.
    /// </summary>
    const string LevelUp = "LevelUp";

    /// <summary>
    /// The number jumps to 1.6 times its size, dips to .92 and settles at .3 s, where the event
    /// sits. WaitLevelUpAnimation compares the played fraction times the length with that event: at
    /// .75 of .4 s it reaches .3 and completes, .1 s before the clip ends. Move the last scale key
    /// and the event together, and keep this event last.
    /// </summary>
    static readonly Clip _levelUpClip = new Clip(LevelUp, .4f).Scale("", (0, 1.6f), (.18f, .92f), (.3f, 1)).Event(.3f, "LevelShown");

    [Inject]
    readonly SealShareAssets _sealShareAssets;

    readonly Image _sealRarity = new() { TakesHits = false };
    readonly Image _typeIconImage = new() { TakesHits = false };
    readonly Label _typeKindText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly Label _nameVersion = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _name = Ui.Text(Type.Title with { Color = Palette.Plum }, align: TextAlign.MiddleLeft);
    readonly CustomButton _favoriteButton;
    readonly Sticker _favoriteOn = Ui.Glyph(Sign.Ribbon, 52, Palette.Coral);
    readonly SealSupportLine _support = new();
    readonly Label _detailInformation = Ui.Text(Type.Description with { LineSpacing = 6 });
    readonly CustomButton _detailButton = Ui.IconButton(Sign.Info, Act.Quiet, 60);
    readonly CustomButton _linkEffectButton = Ui.Quiet("リンク", Sign.Party, 26);
    readonly CustomButton _whereToGetButton = Ui.Quiet("入手できる場所", Sign.Pin, 26);
    readonly CustomButton _collectionButton = Ui.Quiet("コレクション", Sign.Trophy, 26);
    readonly SealIconLimitBreakView _limitBreakIcon = new(36);
    readonly Label _limitBreakNumber = Ui.Text(Type.Number, align: TextAlign.MiddleLeft);
    readonly CostLine _limitBreakCost = new();
    readonly CustomButton _limitBreakButton = Ui.Secondary("限界突破", size: 34);
    readonly Label _reinforceNumber = Ui.Text(Type.Title with { Color = Palette.Plum, Size = 46 }, align: TextAlign.MiddleRight);
    readonly Label _reinforceMaxNumber = Ui.Text(Type.Number with { Color = Palette.Quiet }, align: TextAlign.MiddleLeft);
    readonly CostLine _reinforceCost = new();
    readonly CustomButton _reinforceButton = Ui.Primary("レベルアップ", size: 34);
    readonly CustomButton _reinforceSequenceButton = Ui.Secondary("連打", size: 28);
    readonly HorizontalGroup _reinforceLevelupButtonObject;
    readonly Label _levelMaxMessage = Ui.Text(Type.Small with { Wrap = true });
    readonly Animator _levelUpAnimation = new(AnimatorGraph.Of(new("Idle"), new(LevelUp, _levelUpClip)));
    readonly LimitBreakDirectionView _limitBreakDirection = new();
    readonly ParticleSystem _particles = new(
        new ParticleStyle
        {
            Burst = 24,
            Duration = .1f,
            Life = .8f,
            Speed = 420,
            Gravity = -260,
            Size = 1,
            Colors = [Palette.Gold, Palette.Coral, SKColors.White],
            Shape = Shape.Svg(Sign.Star),
        }
    )
    {
        // Bursts come only from PlayLevelUpAnimation and PlayLimitBreakIconAnimation, not from the
        // panel becoming visible.
        PlaysOnEnable = false,
        TakesHits = false,
    };

    /// <summary>
    /// Kept from the last SetupLimitBreakView, because the landing signal is handled without a seal
    /// at hand. That setup has to run before the direction lands, or the icon plays for the former
    /// count.
    /// </summary>
    int _currentLimitBreakCount;

    public SealReinforceView(SealIconPresenter sealIcon)
    {
        // The animator sits on the number's own object, so the clip scales the number and not the
        // row around it.
        _reinforceNumber.Object.Add(_levelUpAnimation);
        // Subscribed here and not in Initialize, which runs again for another seal and would then
        // play the effect several times per landing.
        _limitBreakDirection.LandedObservable.Subscribe(_ => PlayLimitBreakIconAnimation());
        var heart = new Image { Color = SKColors.Transparent };
        _favoriteButton = Ui.Touchable(heart);
        // Both ribbons share one spot. The pale one stays, and the coral one covers it while the
        // seal is a favorite. The transparent image behind them makes the whole square the
        // button's area.
        heart.Put(Ui.Glyph(Sign.Ribbon, 52, Palette.Haze).Spot(8, 8, 52, 52), _favoriteOn.Spot(8, 8, 52, 52));
        var about = Ui.Column(
            Ui.Row(
                _sealRarity.Room(112, 56),
                _typeIconImage.Room(56, 56),
                _typeKindText,
                Ui.Spacer(),
                heart.Named("FavoriteToggle").Room(68, 68)
            ),
            _nameVersion.FillAcross(),
            _name.FillAcross(),
            _support.FillAcross()
        );
        var ability = Ui.Column(
            Ui.Text(Type.Note, "できること", TextAlign.MiddleLeft).FillAcross(),
            _detailInformation.FillAcross().Grow()
        );
        var breaks = Ui.Row(Ui.Text(Type.Note, "限界突破"), _limitBreakIcon.Room(144, 36), _limitBreakNumber);
        var level = Ui.Row(Ui.Text(Type.Note, "レベル"), _reinforceNumber, _reinforceMaxNumber).Gap(12);
        // Both level buttons share a row, so SetupReinforceView can swap them for the message at
        // the maximum by switching one object.
        _reinforceLevelupButtonObject = Ui.Row(_reinforceSequenceButton.Room(104, 100), _reinforceButton.Room(264, 100)).Gap(26);
        var cardPadding = new Padding(24, 24, 10, 10);
        // The last two children float over the column instead of taking a slot in it. The
        // direction starts at 244 + 20 = 264, just below the icon, and the particles start at the
        // icon's middle, 122 from its left and top.
        this.With(new VerticalGroup { Spacing = 28 })
            .Put(
                Ui.Row(sealIcon.Room(IconSize, IconSize), about.Gap(6).Grow()).Gap(28),
                Ui.Row(_linkEffectButton.Grow().High(58), _whereToGetButton.Grow().High(58), _collectionButton.Grow().High(58)).Gap(26),
                Ui.Card().Holding(Ui.Row(ability.Gap(4).Grow().FillAcross(), _detailButton.Room(60, 60)), cardPadding).Grow(),
                Ui.Card().Holding(Ui.Row(Step(breaks, _limitBreakCost), _limitBreakButton.Room(264, 88)), cardPadding),
                Ui.Card()
                    .Holding(Ui.Row(Step(level, _reinforceCost), _levelMaxMessage.Wide(340), _reinforceLevelupButtonObject), cardPadding),
                _limitBreakDirection.Floating().Spot(0, IconSize + 20, Width, LimitBreakDirectionView.Height),
                _particles.Floating().Spot(IconSize / 2, IconSize / 2, 0, 0)
            )
            .Sized(Width, Height);
    }

    /// <summary>
    /// Puts a state line above its cost. The column grows, which pushes the button that follows it
    /// to the card's right edge.
    /// </summary>
    static VerticalGroup Step(HorizontalGroup state, CostLine cost) =>
        Ui.Column(state.High(52), cost.Room(CostLine.Width, CostLine.Height)).Gap(0).Aligned(LayoutAlign.MiddleLeft).Grow();

    /// <summary>Sent by the button for quick taps, which doesn't wait for the animation of the last level.</summary>
    public Observable<Unit> OnClickReinforceSequence => _reinforceSequenceButton.Clicked;

    /// <summary>Its states are those of <see cref="LimitBreakDirectionView"/>.</summary>
    public Animator LimitBreakAnimator => _limitBreakDirection.Animator;

    public Observable<Unit> OnToggledFavorite => _favoriteButton.Clicked;
    public Observable<Unit> OnClickLimitBreak => _limitBreakButton.Clicked;
    public Observable<Unit> OnClickReinforce => _reinforceButton.Clicked;
    public Observable<Unit> OnClickWhereToGetButton => _whereToGetButton.Clicked;
    public Observable<Unit> OnClickLinkEffectButton => _linkEffectButton.Clicked;
    public Observable<Unit> OnClickDetail => _detailButton.Clicked;
    public Observable<Unit> OnClickCollectionButton => _collectionButton.Clicked;

    /// <summary>
    /// A null item means that the player has none of it, and counts as a quantity of 0 in both
    /// setups.
    /// </summary>
    public void Initialize(SealDTO seal, ItemDTO? limitBreakItem, ItemDTO? levelUpItem)
    {
        var master = seal.SealMaster;
        _sealRarity.Sprite = _sealShareAssets.GetRarityIconSprite(master.Rarity);
        _typeIconImage.Sprite = _sealShareAssets.GetTypeIconSprite((int)master.Kind);
        _typeKindText.Text = master.Kind.GetValue<string>("NOTIFY_LABEL");
        (_name.Text, _nameVersion.Text) = (master.Name, master.SecondName.Length > 0 ? $"[{master.SecondName}]" : "");
        _favoriteOn.Object.Active = seal.IsFavorite;
        _support.Show(seal);
        // The active ability is read only if the seal has abilities; a null or empty list gives an
        // empty text.
        _detailInformation.Text = seal.SealAbilityMasters is { Count: > 0 } ? seal.NowActiveAbilityMaster.Description : "";
        SetupLimitBreakView(seal, limitBreakItem);
        SetupReinforceView(seal, levelUpItem);
        // Lifts a block that a level-up of the seal shown before may have left on the button.
        SetReinforceButtonTapGuard(false);
    }

    public void SetupLimitBreakView(SealDTO seal, ItemDTO? limitBreakItem)
    {
        _currentLimitBreakCount = seal.LimitBreakCount;
        _limitBreakIcon.Initialize(seal);
        // Shown up to and including the maximum. If that were 4, a count of 4 would read "4/4",
        // and a count of 5 would hide the label.
        _limitBreakNumber.Object.Active = seal.LimitBreakCount < FirstExBreak;
        _limitBreakNumber.Text = $"{seal.LimitBreakCount}/{SealMaster.LIMIT_BREAK_MAX_COUNT}";
        _limitBreakCost.Show(limitBreakItem, seal.NextItemLimitBreak?.ItemAmount);
        // Disabled without a next limit break, or when the player owns too few. For a price of 3,
        // owning 2 disables the button and owning 3 enables it.
        _limitBreakButton.Disable = seal.NextItemLimitBreak is not { } needed || (limitBreakItem?.Quantity ?? 0) < needed.ItemAmount;
        if (seal.NextItemLimitBreak is not null)
            _limitBreakButton.Say(seal.LimitBreakCount < FirstExBreak ? "限界突破" : "EX限界突破");
    }

    public void SetupReinforceView(SealDTO seal, ItemDTO? levelUpItem)
    {
        // Without a master for the current limit break, the seal's own level serves as the
        // maximum. Level 12 then reads "12/12" and counts as the top.
        var max = seal.NowLimitBreakMaster?.MaxLevel ?? seal.Level;
        var isMax = seal.Level >= max;
        (_reinforceNumber.Text, _reinforceMaxNumber.Text) = ($"{seal.Level}", $"/{max}");
        // At the maximum no amount is passed, even if the seal still names a price for a next
        // level.
        _reinforceCost.Show(levelUpItem, isMax ? null : seal.NextItemLevelStatus?.ItemAmount);
        // A comparison with a null price is false, so a missing next level doesn't disable the
        // button. At the maximum it is the hidden row that takes the buttons away.
        _reinforceButton.Disable = (levelUpItem?.Quantity ?? 0) < seal.NextItemLevelStatus?.ItemAmount;
        // Follows the price only. The tap guard touches just the main button, so quick taps keep
        // working during the animation.
        _reinforceSequenceButton.Interactable = !_reinforceButton.Disable;
        // Points to the limit break only if the next one raises the maximum. With a maximum of 40,
        // a next one of 50 gives the first text, and a next one of 40 gives the second.
        _levelMaxMessage.Text =
            seal.NextLimitBreakMaster.MaxLevel > max ? "いまは、これがいちばん上。\n限界突破でもっと育つ。" : "いちばん上のレベルです。";
        (_levelMaxMessage.Object.Active, _reinforceLevelupButtonObject.Object.Active) = (isMax, !isMax);
    }

    /// <summary>Disables the button until the player has seen the last level.</summary>
    public void SetReinforceButtonTapGuard(bool on) => _reinforceButton.Interactable = !on;

    /// <summary>
    /// Blocks the main button but doesn't unblock it when the clip ends; the caller has to do that.
    /// The sound isn't awaited.
    /// </summary>
    public void PlayLevelUpAnimation()
    {
        SetReinforceButtonTapGuard(true);
        _levelUpAnimation.Play(LevelUp);
        _particles.Play();
        this.PlaySound("levelup").Forget();
    }

    /// <summary>Completes when the new number has settled, which the clip's last event marks.</summary>
    public Task WaitLevelUpAnimation() =>
        Wait.Until(() => _levelUpAnimation.Current() is var now && now.Time * now.Length >= _levelUpClip.Events[^1].Time, Gone);

    /// <summary>Moves the icon of the new limit break into its place.</summary>
    public void PlayLimitBreakIconAnimation()
    {
        _particles.Play();
        _limitBreakIcon.PlayGained(_currentLimitBreakCount);
    }
}

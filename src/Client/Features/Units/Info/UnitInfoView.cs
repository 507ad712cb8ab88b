/*
 * Builds two separate trees: a column with status and abilities on the view's own object, and the
 * Signs layer with icons and corner buttons, which the owner places elsewhere. The presenter fills
 * the public items and calls the Set methods. For the opening of the bond it first closes the
 * heart, then plays the OpenBond state, then awaits ShowOpenBondDirection, which swaps the closed
 * heart for the open one at the time marked in the clip. Animator, clip and swap share the
 * OpenBond name and the object named Heart.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.UnitList;

/// <summary>The selected unit's power, cost and passive abilities; around its figure, icons and the buttons for bond and perks.</summary>
public sealed class UnitInfoView : BaseView
{
    /// <summary>
    /// Names the animator state and its clip alike: the presenter plays the state by it, and
    /// ShowOpenBondDirection looks up the clip and checks the state by it.
    /// </summary>
    public const string OpenBond = "OpenBond";

    /// <summary>The locked heart shakes, shrinks away and comes back open.</summary>
    static readonly AnimatorGraph _bondStates = AnimatorGraph.Of(
        new AnimatorState("Rest"),
        new AnimatorState(
            OpenBond,
            new Clip(OpenBond, 1)
                .Rotation("Heart", (0, 0), (.08f, 14), (.16f, -14), (.24f, 16), (.32f, -16), (.42f, 0))
                .Scale("Heart", (0, 1), (.3f, 1.5f), (.45f, .6f), (.62f, 2.2f), (1, 1))
                .Event(.45f, ""),
            Next: "Rest"
        )
    );

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly CustomButton _bondButton = Ui.Quiet("");
    readonly Sticker _bondClosed = Ui.Glyph(Sign.Heart, 48, Palette.Haze).Put(Ui.Glyph(Sign.Lock, 22, Palette.Paper));
    readonly Image _bondImage = new() { TakesHits = false };
    readonly ParticleSystem _bondBurst = Sparkles.Burst(Sign.Heart, 20, 420, Palette.Coral, SKColors.White, Palette.Gold);
    readonly CustomButton _perkButton = Ui.Quiet("");
    readonly Label _perkCountText = Ui.Text(Type.Question with { Wrap = false, Color = Palette.GoldDeep });

    public UnitInfoView()
    {
        // The clip's curves address this object by its name, so the two must match. Both hearts
        // are inside it, so the motion carries on unbroken when one replaces the other.
        var heart = new SceneObject("Heart").Put(_bondClosed, _bondImage.Sized(60, 60), _bondBurst);
        Signs = Ui.Layer(
            "Signs",
            Ui.Card(AttributeIcons.Placed(static p => p.Stretch())).Spot(14, 14, 56, 206),
            Corner(_perkButton, _perkCountText, "天啓数", 120),
            Corner(_bondButton.With(UnitInfoAnimator), heart, "絆", 14)
        );
        Ui.Column(StatusItemPresenter.Table(2, StatusItems), LeaderAbilityInfo)
            .Put([.. PassiveAbilityInfos])
            .Gap(16)
            .FillAcross()
            .With(this);

        // Builds a button of 84 by 84 with the sign above its name. With the bond at 14 and the
        // perks at 120, the first ends at 98 and leaves a gap of 22.
        static CustomButton Corner(CustomButton button, SceneObject sign, string name, float y)
        {
            button.SeTypeValue = CustomButton.SE_TYPE.DECIDE;
            button.Place.Pin(1, 0).At(-14, y).Sized(84, 84);
            sign.Place.At(0, 12).Sized(60, 52);
            return button.Named(name).Put(Ui.Text(Type.Note with { Color = Palette.Plum }, name).Spot(0, 52, 84, 26), sign);
        }
    }

    /// <summary>To be placed over the window with the figure.</summary>
    public SceneObject Signs { get; }

    /// <summary>Power and cost.</summary>
    public StatusItemPresenter[] StatusItems { get; } = [new(hasDifference: false), new(hasDifference: false)];
    public AbilityInfoItemPresenter LeaderAbilityInfo { get; } = new(new AbilityInfoItemView(isCompact: true));
    public UnitSignsPresenter AttributeIcons { get; } = new(Ui.Column());
    public PassiveAbilityInfoPresenter[] PassiveAbilityInfos { get; } = [new(), new()];
    public Animator UnitInfoAnimator { get; } = new(_bondStates);
    public Observable<Unit> BondButtonObservable => _bondButton.Clicked;
    public Observable<Unit> PerkButtonObservable => _perkButton.Clicked;

    /// <summary>
    /// A unit without a perk list counts as having 0.
    /// </summary>
    public void SetPerk(UnitDTO unit) => _perkCountText.Text = $"{unit.PerkPassiveAbilityCodes?.Count ?? 0}";

    public void SetBond(UnitDTO unit)
    {
        // A negative level means that the bond is still closed. At -1 the image for level 0 is
        // loaded but stays hidden behind the closed heart; from level 0 on, the image shows.
        _bondImage.Sprite = _unitShareAssets.GetBondIconImage(Math.Max(0, unit.BondLevel));
        SetBondOpen(unit.BondLevel >= 0);
    }

    /// <summary>
    /// Leaves the sprite alone, so the image that SetBond chose is the one revealed later.
    /// </summary>
    public void SetObjectForOpenBondDirection() => SetBondOpen(false);

    void SetBondOpen(bool isOpen) => (_bondClosed.Object.Active, _bondImage.Object.Active) = (!isOpen, isOpen);

    /// <summary>Opens the heart at the moment that the clip marks.</summary>
    public async Task ShowOpenBondDirection()
    {
        // Reads .45 from the clip's only event. The heart is at its smallest scale then, .6, which
        // makes the swap hard to notice, so move the event together with that key.
        var moment = UnitInfoAnimator.FindClip(OpenBond)!.Events[0].Time;
        // Also ends when the animator has left the state; otherwise an animation that stopped
        // before the mark would keep this waiting and the heart closed.
        await Wait.Until(() => UnitInfoAnimator.Current() is var now && (!now.Is(OpenBond) || now.Time >= moment), Gone);
        SetBondOpen(true);
        _bondBurst.Play();
    }

    public void PlayBondReleaseSE() => this.PlaySound("unlock").Forget();
}

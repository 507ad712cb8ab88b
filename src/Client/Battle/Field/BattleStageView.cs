/*
 * Builds the object tree of a battle and gathers its presenters in Stage, which BattleScreen hands
 * to its GameManager. The constructor makes the parties, enemies and animator first, then fills
 * Stage, and after that calls the helpers that lay out the screen. The animator sits on this
 * component and its clips find their targets by path, such as Top, Bottom or Words/Start, so the
 * names and nesting of the layers must match BattleTimelines. An all-out battle adds two controls
 * at the bottom.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.AllOutBattle;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>The view of the whole battle: the field, the texts over it, and the controls.</summary>
public sealed class BattleStageView : Component
{
    /// <summary>
    /// Each slot's number becomes its PositionIndex, 0 to 5. A wave with more than six enemies
    /// doesn't fit.
    /// </summary>
    const int EnemySlots = 6;

    /// <summary>The height of the faces and seals at the bottom of the screen.</summary>
    const float HudHeight = 230;

    /// <summary>From the back of a party to its front; the enemy is on the right.</summary>
    static readonly string[] _slots = ["Back", "CenterTwo", "CenterOne", "Front"];

    public BattleStageView(bool isAllOut = false)
    {
        Place.Stretch();
        // These presenters are used twice: their objects stand on the field, and Notes places
        // their banners.
        PlayerPartyPresenter[] parties =
        [
            Party(PARTY_INDEX.SUB_ONE, _slots),
            Party(PARTY_INDEX.MAIN, _slots),
            Party(PARTY_INDEX.ACE, "Ace"),
            Party(PARTY_INDEX.SUB_TWO, _slots),
        ];
        var cutIn = new CutInEffectPresenter();
        var (ground, animator) = (new BGPresenter(), BattleTimelines.Animator(cutIn));
        this.With(animator);
        var enemies = Enemies();
        var heroes = new SceneObject("Parties").Put([.. parties.Select(static party => party.Object)]);
        // Has to be set before Field, Top, Bottom and Notes run, since they read their presenters
        // from it.
        Stage = new ManagedStatusPresenters
        {
            UIAnimator = animator,
            UIAnimatorPresenter = new AnimatorPresenter(animator),
            BGAnimatorPresenter = ground.AnimatorPresenter,
            InfoPresenter = new(),
            SealPoolPresenter = new(),
            FacePresenter = new(),
            SpecialAbilityPointPresenter = new(isAllOut),
            EnemyPartyPresenter = enemies,
            PlayerPartiesPresenter = new(heroes),
            CloseUp = new(heroes, enemies.Object),
            BossHPPresenter = new(),
            BGPresenter = ground,
            CutInEffectPresenter = cutIn,
            ConfigPresenter = new(),
            LinkSkillsPresenter = new(),
            AutoBattlePostingPresenter = new(),
            FacesRefreshButtonPresenter = isAllOut ? new() : null,
        };
        var camera = new Camera();
        // CameraLens scales from the pivot, so putting it on the horizon keeps the horizon at the
        // same height when the zoom changes.
        ground.Place.Pivot = new(.5f, 1 - BGView.Horizon);
        this.With(new CalloutSpacer())
            .Put(
                camera.With(new CameraSizeController(camera, CameraLens.PlainSize)).Named("BattleCamera"),
                Stage.CloseUp.Put(ground.With(new CameraLens(camera)), Stage.Spotlight, Field(camera)),
                BattleTimelines.Dangers(),
                Over(Bottom()),
                Over(Top()),
                Over(Notes(parties)),
                cutIn,
                BattleTimelines.Words()
            );
    }

    public ManagedStatusPresenters Stage { get; }

    /// <summary>Called for each of the last seconds.</summary>
    internal void Tick() => this.PlaySound("time").Forget();

    /// <summary>
    /// Gives the layer a canvas of its own at Layers.Screen + 3, over gauges and callouts but under
    /// details and the cut-in.
    /// </summary>
    static SceneObject Over(SceneObject layer)
    {
        layer.Add(BattleLayers.Of(BattleLayers.Hud));
        return layer;
    }

    CameraLens Field(Camera camera)
    {
        var field = new SceneObject("Field").Put(Stage.EnemyPartyPresenter, Stage.PlayerPartiesPresenter);
        // Undoes the lens's offset from the bottom left corner, so that units can use plain screen
        // coordinates at zoom 1. With a reference width of 1920, a point at (960, 230) lies on the
        // lens's pivot and stays there; one at x 1490 is 530 away, which becomes 572 at zoom 1.08.
        field.Place.At(-Screen.ReferenceWidth / 2, -HudHeight);
        // The cap holds back the units, while the background's lens has none and may grow further.
        return new CameraLens(camera, mostZoom: 1.08f).Placed(static p => p.Pin(.5f, 0).At(0, HudHeight).Sized(0, 0)).Put(field);
    }

    /// <summary>
    /// The QuestBuffLoop clip looks for Top/Config/QuestBuff, so the config presenter must keep its
    /// name.
    /// </summary>
    SceneObject Top() =>
        Ui.Layer(
            BattleTimelines.Top,
            Stage.InfoPresenter.OnScreen(32, 36, 400, 60),
            Stage.BossHPPresenter.OnScreen(490, 26, 940, 72, LayoutAlign.UpperCenter),
            Stage.ConfigPresenter.Named("Config").OnScreen(1468, 28, 420, 76, LayoutAlign.UpperRight)
        );

    SceneObject Bottom()
    {
        var shade = new Sticker(
            "battle shade",
            static (c, r) => c.DrawRect(r, Ink.Down(r, Palette.Night.Fade(0), Palette.Night.Fade(.6f), Palette.Night.Fade(.92f))),
            0
        );
        (shade.Place.AnchorMin, shade.Place.AnchorMax, shade.Place.Pivot) = (Vector2.Zero, Vector2.UnitX, new(.5f, 0));
        // The anchors span the parent's width, so a width of 0 here means exactly as wide as the
        // parent.
        shade.Place.SizeDelta = new(0, HudHeight);
        var bottom = Ui.Layer(
            BattleTimelines.Bottom,
            shade,
            Stage
                .SpecialAbilityPointPresenter.With(new TutorialObject(TutorialEnum.STATE.BATTLE, TutorialObject.SpecialGauge))
                .OnScreen(972, 1022, 916, 34, LayoutAlign.LowerRight),
            Stage
                .SealPoolPresenter.With(new TutorialObject(TutorialEnum.STATE.BATTLE, TutorialObject.SealArea))
                .OnScreen(1052, 868, 836, 140, LayoutAlign.LowerRight),
            Stage.FacePresenter.OnScreen(40, 872, 880, 144, LayoutAlign.LowerLeft)
        );
        // The Hidden, MoveIn and MoveOut clips change this layer's alpha, which needs a group on
        // it.
        bottom.Add(new CanvasGroup());
        if (Stage.FacesRefreshButtonPresenter is { } refresh)
            bottom.Put(
                new NextFaceUnitPresenter().OnScreen(928, 858, 84, 84, LayoutAlign.LowerLeft),
                refresh.OnScreen(912, 952, 116, 54, LayoutAlign.LowerLeft)
            );
        return bottom;
    }

    /// <summary>
    /// Creates what is shown only for a while. The banners of leaders and links are side by side in the sky, where they cover no face, next
    /// to the bar of an auto battle.
    /// </summary>
    SceneObject Notes(PlayerPartyPresenter[] parties)
    {
        var notes = Ui.Layer(
            "Notes",
            Stage.AutoBattlePostingPresenter.OnScreen(1376, 132, 512, 76, LayoutAlign.UpperRight),
            new AbilityDetailPresenter().OnScreen(1100, 136, 780, 10, LayoutAlign.UpperRight),
            Stage.LinkSkillsPresenter.OnScreen(32, 222, 0, 0)
        );
        // The column follows from the party's index, not its order in the array: index 0 starts at
        // x 32, index 1 at 44 plus a banner's width.
        foreach (var party in parties)
            notes.Put(party.Banner.OnScreen(32 + (int)party.PartyIndex * (PlayerPartyView.Width + 12), 122, PlayerPartyView.Width, 62));
        return notes;
    }

    static PlayerPartyPresenter Party(PARTY_INDEX index, params string[] slots) =>
        new(index, [.. slots.Select(static slot => new SceneObject(slot).Put(new PlayerUnitPresenter()))]);

    static EnemyPartyPresenter Enemies()
    {
        var units = new SceneObject("Enemies");
        for (var index = 0; index < EnemySlots; index++)
            units.Put(new SceneObject($"Enemy{index}").Put(new EnemyUnitPresenter(index)));
        return new EnemyPartyPresenter(units);
    }
}

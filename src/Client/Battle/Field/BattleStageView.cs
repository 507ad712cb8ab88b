using System.Numerics;
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data.Enum.Shared;
using Tarvo.Presenter;
using Tarvo.Presenter.AllOutBattle;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>The whole battle as the player sees it: the field, what is said over it, and what can be pressed.</summary>
public sealed class BattleStageView : Component
{
    /// <summary>From the back of a party to its front; the enemy is on the right.</summary>
    static readonly (string Slot, float X)[] _places = [("Back", 0), ("CenterTwo", 204), ("CenterOne", 408), ("Front", 612)];

    /// <summary>Where enemies stand, from the lower left corner of the field.</summary>
    static readonly Vector2[] _enemyPlaces =
    [
        new(1200, 385),
        new(1360, 530),
        new(1360, 260),
        new(1540, 385),
        new(1710, 530),
        new(1710, 260),
    ];

    public BattleStageView(bool isAllOut = false)
    {
        Place.Stretch();
        var (ground, players, enemies) = (new BGPresenter(), new PlayerPartiesPresenter(new("Parties")), Enemies());
        var parties = players.Object.Find("Parties")!;
        PlayerPartyPresenter[] all =
        [
            Party(PARTY_INDEX.SUB_ONE, 120, 530, new(262, 600), .74f),
            Party(PARTY_INDEX.MAIN, 222, 390, new(385, 360), 1.2f),
            new PlayerPartyPresenter(PARTY_INDEX.ACE, new(985, 460), new(815, 345), 1.2f).Units(Slot("Ace", new(985, 390), default)),
            Party(PARTY_INDEX.SUB_TWO, 120, 255, new(676, 600), .74f),
        ];
        parties.Put([.. all.Select(static party => party.Object)]);
        var field = new SceneObject("Field").Put(enemies, players);
        (field.Place.AnchorMin, field.Place.AnchorMax) = (new(.5f, 0), new(.5f, 0));
        field.Place.AnchoredPosition = new(-Screen.ReferenceWidth / 2, 0);

        var (info, boss, config) = (new InfoPresenter(), new BossHPPresenter(), new ConfigPresenter());
        var (faces, seals, points) = (new FacesPresenter(), new SealPoolPresenter(), new SpecialAbilityPointPresenter(isAllOut));
        seals.With(new TutorialObject(TutorialEnum.STATE.BATTLE, TutorialObject.SealArea));
        points.With(new TutorialObject(TutorialEnum.STATE.BATTLE, TutorialObject.SpecialGauge));
        var auto = new AutoBattlePostingPresenter();
        var top = Ui.Layer(
            BattleTimelines.Top,
            info.OnScreen(32, 36, 400, 60),
            boss.OnScreen(502, 26, 976, 72, LayoutAlign.UpperCenter),
            config.OnScreen(1468, 28, 420, 76, LayoutAlign.UpperRight)
        );
        var shade = new Sticker(
            "battle shade",
            static (c, r) => c.DrawRect(r, Ink.Down(r, Palette.Night.Fade(0), Palette.Night.Fade(.9f))),
            0
        );
        (shade.Place.AnchorMin, shade.Place.AnchorMax, shade.Place.Pivot) = (Vector2.Zero, Vector2.UnitX, new(.5f, 0));
        shade.Place.SizeDelta = new(0, 230);
        var bottom = Ui.Layer(
            BattleTimelines.Bottom,
            shade,
            points.OnScreen(972, 1024, 916, 34, LayoutAlign.LowerRight),
            seals.OnScreen(1052, 874, 836, 140, LayoutAlign.LowerRight),
            faces.OnScreen(40, 876, 880, 144, LayoutAlign.LowerLeft)
        );
        var refresh = isAllOut ? new FacesRefreshButtonPresenter() : null;
        if (refresh is not null)
            bottom.Put(
                new NextFaceUnitPresenter().OnScreen(928, 850, 84, 84, LayoutAlign.LowerLeft),
                refresh.OnScreen(912, 952, 116, 54, LayoutAlign.LowerLeft)
            );
        var (links, cutIn) = (new LinkSkillsPresenter(), new CutInEffectPresenter());
        links.Place.At(0, 170);
        var detail = new AbilityDetailPresenter();
        detail.OnScreen(1080, 120, 780, 10, LayoutAlign.UpperRight);
        var banners = Ui.Layer("PartyBanners", detail, links);
        foreach (var (index, party) in all.OrderBy(static p => p.Banner.Object.Id).Index())
            banners.Put(party.Banner.OnScreen(32, 140 + index * 88, 560, 72));
        var animator = BattleTimelines.Animator(cutIn);
        this.With(animator)
            .With(new CalloutSpacer())
            .Put(
                ground,
                field,
                BattleTimelines.Dangers(),
                bottom,
                top,
                auto.OnScreen(1376, 132, 512, 76, LayoutAlign.UpperRight),
                banners,
                cutIn,
                BattleTimelines.Words()
            );
        Stage = new ManagedStatusPresenters
        {
            UIAnimator = animator,
            UIAnimatorPresenter = new AnimatorPresenter(animator),
            BGAnimatorPresenter = ground.AnimatorPresenter,
            InfoPresenter = info,
            SealPoolPresenter = seals,
            FacePresenter = faces,
            SpecialAbilityPointPresenter = points,
            EnemyPartyPresenter = enemies,
            PlayerPartiesPresenter = players,
            BossHPPresenter = boss,
            BGPresenter = ground,
            CutInEffectPresenter = cutIn,
            ConfigPresenter = config,
            LinkSkillsPresenter = links,
            AutoBattlePostingPresenter = auto,
            FacesRefreshButtonPresenter = refresh,
        };
    }

    public ManagedStatusPresenters Stage { get; }

    static PlayerPartyPresenter Party(PARTY_INDEX index, float x, float y, Vector2 result, float resultScale)
    {
        const float ResultStep = 140;
        var party = new PlayerPartyPresenter(index, new(x + 306, y + 70), result, resultScale);
        foreach (var (number, place) in _places.Index())
            party.Units(Slot(place.Slot, new(x + place.X, y), new((number - 1.5f) * ResultStep, number % 2 * -16)));
        return party;
    }

    static SceneObject Slot(string name, Vector2 at, Vector2 result)
    {
        var slot = new SceneObject(name).Put(new PlayerUnitPresenter(FighterPaths.OfPlayer(result)));
        slot.Place.AnchoredPosition = at;
        return slot;
    }

    static EnemyPartyPresenter Enemies()
    {
        var units = new SceneObject("Enemies");
        foreach (var (index, at) in _enemyPlaces.Index())
        {
            var slot = new SceneObject($"Enemy{index}").Put(new EnemyUnitPresenter(index));
            slot.Place.AnchoredPosition = at;
            units.Put(slot);
        }
        return new EnemyPartyPresenter(units);
    }
}

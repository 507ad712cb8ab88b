/*
 * Registers samples of the all-out battle, tournament and damage challenge screens, filled with
 * fixed masters and scores. The private Add puts a fresh view on a layer over a backdrop, together
 * with a WhenStarted component that calls the fill function once it starts. Views are therefore
 * filled only after they have been placed in the scene. The static masters and the record are
 * shared between samples, so a fill function must not change them.
 */
using Tarvo.Presenter.AllOutBattleChallenge;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Shared;

/// <summary>All-out battle, tournament and damage challenge, with long names and large numbers.</summary>
sealed class ContestSamples : ISampleSource
{
    /// <summary>
    /// Used by both all-out screens, the detail dialog, the tournament and the damage challenge; an
    /// edit here shows in all of them.
    /// </summary>
    static readonly EnemyUnitMaster _boss = new()
    {
        AssetName = Server.Content.Codes.Enemy(38),
        Name = "千年ねむったどんとこい岩",
        Description = "千年のあいだ動かなかった岩。肩がこっているので、打たれるとよろこぶ。手かげんをすると、すこし悲しそうな顔になる。",
        ElementType = UnitEnum.ELEMENT.Yellow,
    };

    static readonly QuestMaster _quest = new()
    {
        Title = "てんてこまい級",
        Description = "「まず、試合の歴史から」",
        RecommendedPower = 1_248_000,
        BgAssetName = "battle_bg_crags",
    };

    static readonly AllOutBattleDTO _record = new()
    {
        TotalScore = 1_234_567_890,
        TotalRank = 12_480,
        Score = 2_345_678,
        Rank = 3,
        ScoreDetail = new() { TotalScore = 748_000, EnemyHpScore = 748_000 },
    };

    public void AddSamples()
    {
        Add("all-out", "crags boulder banners", static () => new UIView(), static view => ShowAllOut(view, challenging: false));
        Add("all-out-challenge", "snow dawn banners", static () => new UIView(), static view => ShowAllOut(view, challenging: true));
        Add(
            "all-out-detail",
            "crags",
            static () => new AllOutBattleQuestDetailDialogView(),
            static view =>
            {
                view.SetContent(_quest, new() { Title = "どんとこい祭り" }, _boss, _boss.ThumbnailName);
                view.CreateWeakElementIcon().SetImage(UnitEnum.ELEMENT.Purple);
                view.CreateWeakKindIcon().SetImage(UnitEnum.KIND.Stab);
                view.CreateWeakKindIcon().SetImage(UnitEnum.KIND.Magic);
                view.HPGauge.SetMaxHPGauge(_boss, 12_480_000);
            }
        );
        Add(
            "all-out-skip",
            "crags",
            static () => new SkipConfigForAllOutBattleDialogView(),
            static view => view.Initialize(_quest.Title, 3, _record.Score)
        );
        // Built once during registration, so each opening of this dialog receives the same result
        // object, unlike the views below, which are made anew by their factories.
        var result = new GiveUpResultDialogData();
        result.SetAllOutBattleDTO(_record);
        Samples.AddDialog("all-out-given-up", ObjectTemplate.Of<GiveUpResultDialogPresenter>(), result, moment: 4);
        Add(
            "tournament",
            "dojo banners",
            static () => new View.Tournament.UIView(),
            static view =>
            {
                view.Initialize(_boss, _quest, isOpen: true);
                view.Signs.Logo.Show("logo_event_0004", WholeWorld.Now.DateTime.AddDays(5));
                view.Figure.Get<ContestFigureView>()!.CreateSD(_boss.SDName).Forget();
                view.RightSide.Initialize(isOpen: true);
                view.Object.GetInChildren<View.Tournament.TournamentScoreBoardView>()!
                    .SetTexts(new() { Rank = 12_480, ContentsPoints = [new() { Value = 1247 }] });
            }
        );
        Add(
            "damage-challenge",
            "library night drum",
            static () => new View.DamageRanking.UIView(hasRanking: true),
            static view =>
            {
                view.Initialize(_quest, isLock: true);
                view.Signs.Logo.Show("logo_event_0007", WholeWorld.Now.DateTime.AddDays(5));
                // The figure is taken from a copy of the presenter's template placed under the
                // view. It is positioned first and then given its character, whose loading is not
                // awaited.
                var boss = ObjectTemplate.Of<Presenter.DamageRanking.MainPresenter>().Copy(view.Object).Get<ContestFigureView>()!;
                boss.OnScreen(700, 360, 560, 510).CreateSD(_boss.SDName).Forget();
                view.SetText(1_234_567_890, 12_480);
                view.SetEnemyData(_boss.Name, _boss.ElementType);
            }
        );
    }

    /// <summary>
    /// Fills either state of the all-out screen. With challenging set, the next reward and the
    /// quest cells are hidden; otherwise both are shown and four cells are added.
    /// </summary>
    static void ShowAllOut(UIView view, bool challenging)
    {
        view.Initialize(_boss, challenging, isMock: true, isOpen: true);
        view.UpdateChallengeCount(2, 3);
        view.Signs.Logo.Show("logo_event_0003", WholeWorld.Now.DateTime.AddDays(5));
        view.Object.GetInChildren<ContestFigureView>()!.CreateSD(_boss.SDName).Forget();
        view.HPGauge.Get<BossHPGaugeView>()!.Initialize(_boss, 2_500_000, 12_480_000, 200_000);
        var board = view.ScoreBoard.Get<AllOutBattleScoreBoardView>()!;
        board.SetTexts(_record);
        board.SetAdvertisementPoint(12_500_000);
        board.SetActiveNextRewardObject(!challenging);
        view.Cells.Object.Active = !challenging;
        // The second condition stops the loop before its first pass when challenging, so no cells
        // are created under the hidden parent. Otherwise cell 1 is cleared, cell 3 is locked, and
        // cells 2 and 4 are neither.
        for (var number = 1; number <= 4 && !challenging; number++)
            ObjectTemplate
                .Of<QuestCellItemView>()
                .Copy<QuestCellItemView>(view.Cells.Object)
                .SetData(_quest, new() { SortOrder = number }, isClear: number == 1, isLock: number == 3, isOpen: true);
    }

    /// <summary>
    /// The type parameter lets each fill function receive its own view type without a cast. The
    /// make function runs inside the registered factory, so each call gets a new view, and the
    /// closure passes that same view to show.
    /// </summary>
    static void Add<T>(string name, string land, Func<T> make, Action<T> show)
        where T : Component => Samples.Add(name, 1, () =>
        {
            var view = make();
            return Ui.Layer(name, Ui.Backdrop(land), view.Object, new WhenStarted(() => show(view)));
        });

    /// <summary>
    /// Carries a callback into the scene's life cycle. Enter is called on creation and the action
    /// on start, so the action can rely on Enter having run.
    /// </summary>
    sealed class WhenStarted(Action action) : Component
    {
        protected override void OnCreated() => SamplePlayer.Enter();

        protected override void OnStarted() => action();
    }
}

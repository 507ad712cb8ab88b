/*
 * Lays out the panels and buttons around the boss, and leaves the middle to the figure that the
 * presenter places. Signs and RewardBadge are open for the presenter to set up. Initialize comes
 * first, with the quest's texts, placeholders and lock; SetText and SetEnemyData then replace what
 * is known. The button clicks are passed on as observables.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.DamageRanking;
using Tarvo.Shared;

namespace Tarvo.View.DamageRanking;

/// <summary>Everything around the boss: the player's best, with or without a rank, and the button that starts the battle.</summary>
public sealed class UIView : BaseView
{
    readonly CustomButton _enemyInfoButton = Ui.Secondary("敵の情報", Sign.Lens, 28);
    readonly CustomButton _startButton = Ui.Primary("挑戦する", size: 54);
    readonly EnemyPlateView _enemyPlate = new();
    readonly Label _titleText = Ui.Text(Type.Great with { Size = 40 }, "", TextAlign.MiddleRight);
    readonly Label _descriptionText = Ui.Text(Type.OnPicture with { Wrap = true }, "", TextAlign.TopRight);
    readonly StandingView _standing;

    /// <summary>
    /// Whether there is a ranking is fixed here, because the standing is built with or without its
    /// rank.
    /// </summary>
    public UIView(bool hasRanking)
    {
        _standing = new("最大ダメージ", RewardBadge, hasRanking);
        // The result is not kept, since this presenter works through the reward button handed to
        // it. The two kinds tell it which points and which ranking the rewards belong to.
        _ = new ContentsRewardButtonPresenter(
            _standing.RewardButton,
            ContentsPointMaster.KIND.AccumulatedDamage,
            ContentsRankingMaster.KIND.AccumulatedDamage
        );
        this.Put(
                Signs,
                Ui.Panel("自己ベスト").Holding(_standing, new Padding(48, 48, 60, 44)).OnScreen(32, 752, 560, 292, LayoutAlign.LowerLeft),
                _enemyPlate.OnScreen(700, 944, 560, 88, LayoutAlign.LowerCenter),
                new ShopButtonPresenter().OnScreen(1388, 148, 500, 104, LayoutAlign.UpperRight),
                _titleText.OnScreen(1328, 620, 560, 60, LayoutAlign.LowerRight),
                _descriptionText.OnScreen(1328, 688, 560, 84, LayoutAlign.LowerRight),
                _enemyInfoButton.OnScreen(1608, 792, 280, 80, LayoutAlign.LowerRight),
                _startButton.OnScreen(1388, 900, 500, 140, LayoutAlign.LowerRight)
            )
            .Place.Stretch();
    }

    public ContestSignsPresenter Signs { get; } = new();
    public BadgePresenter RewardBadge { get; } = new();

    public Observable<Unit> OnStartButtonClickedAsObservable => _startButton.Clicked;
    public Observable<Unit> OnRankingButtonClickedAsObservable => _standing.RankingButtonObservable;
    public Observable<Unit> OnEnemyInfoButtonClickAsObservable => _enemyInfoButton.Clicked;
    /// <summary>
    /// Reports taps on the start button while it is locked. They come here and not through Clicked,
    /// so the presenter can explain the lock instead of starting a battle.
    /// </summary>
    public Observable<Unit> OnLockButtonClickObservable => _startButton.OnPointerClickWhenNotInteractableObservable();

    public void Initialize(QuestMaster quest, bool isLock)
    {
        (_titleText.Text, _descriptionText.Text) = (quest.Title, quest.Description);
        // Stands until SetText is called, and for good if the player has no damage yet.
        _standing.SetTexts("0", "-");
        SetLockIcon(isLock);
    }

    public void SetLockIcon(bool isLock) => _startButton.Lock(isLock);

    public void SetText(long currentDamageValue, int currentRanking) => _standing.SetTexts($"{currentDamageValue:N0}", $"{currentRanking}");

    /// <summary>In a name with spaces, the first word is the boss's version.</summary>
    public void SetEnemyData(string name, UnitEnum.ELEMENT element)
    {
        // Splits at both the ordinary and the full-width space, as Japanese names may use either.
        var words = name.Split(' ', '　');
        // "A B" gives the name B with the version A, while "A" alone gives the name A and an empty
        // version.
        _enemyPlate.SetEnemy(words[^1], element, words.Length > 1 ? words[0] : "");
    }
}

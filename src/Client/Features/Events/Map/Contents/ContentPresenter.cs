/*
 * Decides whether one sign on the map is locked, and fills it with what its kind shows. Rows are
 * added with SetContentsMaster first; Initialize then works out the lock text, passes title and
 * lock to the view, listens for taps and sets up the content. The text doubles as the state, since
 * an empty one means open. A sign unlocked by the quest just won still starts locked, and
 * LockBreakAnimation opens it afterwards.
 */
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.EventMap;
using KIND = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Presenter.EventMap;

/// <summary>One sign on an event's map: whether it is open, why not, and what it shows.</summary>
public sealed partial class ContentPresenter : BasePresenter
{
    readonly ContentView _view;
    /// <summary>
    /// The first row gives the title, period, release quest and code. Further rows count only for
    /// the points of a ContentsPoint sign.
    /// </summary>
    readonly List<EventContentsMaster> _eventContentsMasters = [];

    [Inject]
    readonly EventMapModels _eventMapModels;

    /// <summary>
    /// Shown as a toast when the locked sign is tapped. Initialize sets it, and an empty text means
    /// that nothing locks the sign.
    /// </summary>
    string _releaseConditionText = "";
    bool _isOutOfPeriod;

    public ContentPresenter(KIND kind, string mapObjectName, ContentView view)
    {
        (Kind, MapObjectName, _view) = (kind, mapObjectName, view);
        // The presenter joins the view's own object, so Object in this class is the sign, and
        // searches in its children find what the sign contains.
        view.Named(kind.ToString()).Object.Add(this);
    }

    public KIND Kind { get; }
    public string MapObjectName { get; }

    Model.EventMap.SceneModel SceneModel => _eventMapModels.EventMapSceneModel;
    EventContentsMaster? Row => _eventContentsMasters.FirstOrDefault();
    /// <summary>
    /// Null when no section is a challenge, so its readers have to allow for that.
    /// </summary>
    EventSectionMaster? ChallengeSection => SceneModel.GetEventSectionMasters.FirstOrDefault(static section => section.IsChallenge);

    /// <summary>
    /// Has to be called before Initialize, which reads the rows. The order matters too, as the
    /// first one becomes Row.
    /// </summary>
    public void SetContentsMaster(EventContentsMaster row) => _eventContentsMasters.Add(row);

    /// <param name="clearedQuestCode">The quest just won. Signs that it unlocks start locked, so that their locks can break.</param>
    public void Initialize(string clearedQuestCode)
    {
        // The list stays hidden unless SetBuffs fills it further down.
        _view.SetActiveBuffList(false);
        var periodLock = PeriodLock();
        _isOutOfPeriod = periodLock is not null;
        if (_isOutOfPeriod)
            _view.TimeOutHideObject();
        // The period goes first: a sign whose event has ended says so, even if its quest isn't
        // cleared either.
        _releaseConditionText = periodLock ?? ProgressLock(clearedQuestCode) ?? "";
        _view.Initialize(Row?.MapDisplayName, isLock: _releaseConditionText.Length > 0);
        // Each call of Initialize adds another pair of subscriptions, so a second call would make
        // one tap act twice.
        _view.OnClickLockButtonAsObservable.Subscribe(_ => Utility.ShowToast(_releaseConditionText, Object.Id)).AddTo(this);
        _view.OnClickButtonAsObservable.Subscribe(_ => OnClickButton()).AddTo(this);
        SetUpKind();
    }

    /// <summary>Stories can be replayed during the whole event. Everything else is open for the period of its row.</summary>
    string? PeriodLock()
    {
        var (beginning, end) = Kind is KIND.MapScenarioReread or KIND.PrologueReread
            ? (ChallengeSection?.BeginningAtDateTime, ChallengeSection?.EndAtDateTime)
            : (Row?.BeginningAtDateTime, Row?.EndAtDateTime);
        // A comparison with a missing date is false, so null leaves that side of the period open.
        // Both are strict: at exactly the end time the sign is still open. The quotes in the
        // format keep slashes and colons the same in every culture.
        return end < ServerTime.Now ? DefineValue.END_EVENT_TOAST_MESSAGE
            : beginning > ServerTime.Now ? $"{beginning:yyyy'/'MM'/'dd HH':'mm} から解放されます"
            : null;
    }

    string? ProgressLock(string clearedQuestCode)
    {
        // In an adventure, the quest sign ignores the release quest of its row. It is locked
        // during the first stage, and the text names the second one.
        if (SceneModel.IsAdventure && Kind == KIND.Quest)
            return SceneModel.IsAdventureFirstStage
                ? $"{SceneModel.AdventureQuestGroupMasters.ElementAtOrDefault(1)?.Title}から使用できます"
                : null;
        // If quest Q was just won, IsCleared is already true, but Q equals clearedQuestCode, so
        // the sign still gets a lock text. With another code, Q counts as cleared and the result
        // is null.
        return Row?.ReleaseQuestCode is { Length: > 0 } quest && (quest == clearedQuestCode || !_eventMapModels.IsCleared(quest))
            ? QuestTexts.OpensAfter(_eventMapModels.QuestMasterModel, quest)
            : null;
    }

    /// <summary>Does nothing outside the sign's period, when it stays locked.</summary>
    public async Task LockBreakAnimation()
    {
        if (_isOutOfPeriod || !Object.ActiveInTree)
            return;
        _view.PlayLockBreakSE();
        // The lock goes only after the animation has ended; SetLockIcon then also makes the sign's
        // button usable again.
        await _view.LockAnimator.Run(LockBreak.State, Gone);
        _view.SetLockIcon(false);
    }

    // --- what it shows

    void SetUpKind()
    {
        // Comes before the check of the row because this sign needs none. Without a story the
        // whole sign disappears.
        if (Kind == KIND.MapScenarioReread)
            _view.SetActiveView(_eventMapModels.MapStory is { StoryCode.Length: > 0 });
        if (Row?.KindCode is not { } code)
            return;
        switch (Kind)
        {
            case KIND.Quest:
                _view.BadgeContainer?.UpdateBadge(code);
                SetRequiredItems(CostsOf(code));
                break;
            // With two point rows P1 and P2 and a damage row P3, P2 is shown, since PointsOf drops
            // P3. If nothing remains, the guard fails and the sign is left as it is.
            case KIND.ContentsPoint when PointsOf(_eventContentsMasters).LastOrDefault() is { } point:
                Object.GetInChildren<ContentsPointPresenter>()?.Initialize(point);
                break;
            case KIND.Shop:
                SetRequiredItems(CurrenciesOf(code));
                break;
            case KIND.Buff:
                SetBuffs(code);
                break;
            case KIND.EventItemCount:
                Object.GetInChildren<ContentsItemCountPresenter>()?.Initialize(code);
                break;
        }
    }

    /// <summary>Damage is shown on its own screen.</summary>
    IEnumerable<ContentsPointMaster> PointsOf(IEnumerable<EventContentsMaster> rows) =>
        rows.Where(static row => row.Kind == (int)KIND.ContentsPoint)
            .Select(row => _eventMapModels.ContentsPointMasterModel.GetContentsPointMaster(row.KindCode))
            .OfType<ContentsPointMaster>()
            .Where(static point => point.Kind != (int)ContentsPointMaster.KIND.AccumulatedDamage);

    /// <summary>
    /// A quest without a cost gives null here, which SetRequiredItems drops.
    /// </summary>
    IEnumerable<string?> CostsOf(string groupCode) =>
        _eventMapModels
            .QuestMasterModel.GetQuestMastersByGroupCode(groupCode)
            .Select(quest => _eventMapModels.QuestMasterModel.GetRequiredMasterByQuestCode(quest.Code)?.ItemCode);

    /// <summary>The shop's own currency is only known once the shops have been loaded.</summary>
    IEnumerable<string?> CurrenciesOf(string shopCode) =>
        [
            .. PointsOf(SceneModel.GetEventContentsMasters).Select(static point => point.KindCode),
            _eventMapModels.ShopModel.GetShopItemsByShopCode(shopCode) is [var first, ..] ? first.CurrencyItemMaster?.Code : null,
        ];

    void SetRequiredItems(IEnumerable<string?> itemCodes)
    {
        // Costs of null, A, A and B become A and B. Zip stops at the shorter side, so a sign with
        // one item view shows only A, and a sign without any shows nothing.
        var items = itemCodes.OfType<string>().Distinct().Select(_eventMapModels.ItemMasterModel.GetMasterByCode).OfType<ItemMaster>();
        foreach (var (view, item) in _view.RequiredItemViews.Zip(items))
        {
            // Shows the present amount at once, which is why the watch below skips its first
            // value.
            view.SetData(item, Owned());
            // Watch the amount, since stamina recovers over time.
            Watch.Value(Owned).Skip(1).Subscribe(view.UpdateData).AddTo(this);

            int Owned() => _eventMapModels.Purse.GetInventoryItemAmount(item);
        }
    }

    void SetBuffs(string statusCode)
    {
        // Only a sign made by BuffCard has this view. On such a sign, an unknown status code shows
        // an empty status instead of failing.
        if (_view.StatusBonusView is not { } bonuses)
        {
            Log.Error("Buff表示ボタンのPresenterに [DialogStatusBonusView] が設定されていません。");
            return;
        }
        bonuses.Initialize(_eventMapModels.QuestRevisedStatusModel.GetQuestRevisedStatuesByCode(statusCode) ?? new());
        _view.SetActiveBuffList(true);
    }
}

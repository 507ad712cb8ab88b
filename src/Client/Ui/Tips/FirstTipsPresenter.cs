using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>Shows a screen's tips the first time that the player visits it.</summary>
public sealed class FirstTipsPresenter : BasePresenter, IViewComponentAfterShowTransition
{
    [Inject]
    readonly TipsOpenSaveModel _tipsOpenSaveModel;

    readonly ReactiveProperty<bool> _showingTips = new(false);
    TipsEnum.TIPS_KIND _tipsKind;

    /// <param name="tipsKind">The screen's own tips.</param>
    /// <param name="addTipsKinds">Shown after them.</param>
    public FirstTipsPresenter(TipsEnum.TIPS_KIND tipsKind, params IEnumerable<TipsEnum.TIPS_KIND> addTipsKinds) =>
        (_tipsKind, AddTipsKinds) = (tipsKind, [.. addTipsKinds]);

    public IReadOnlyList<TipsEnum.TIPS_KIND> AddTipsKinds { get; }

    /// <summary>Whether the tips are shown automatically once the screen has appeared.</summary>
    public bool IsShowTips { get; init; }

    /// <summary>Whether a dialog opened by <see cref="ShowTips()"/> is still open.</summary>
    public bool ShowingTips => _showingTips.Value;
    public Observable<bool> ShowingTipsObservable => _showingTips;

    public void SetTipsKind(TipsEnum.TIPS_KIND tipsKind) => _tipsKind = tipsKind;

    public bool IsTipsOpened() => _tipsOpenSaveModel.IsTipsContains(_tipsKind);

    public bool IsTipsOpened(string kindCode) => _tipsOpenSaveModel.IsKindCodeContains(kindCode);

    public async Task AfterShowTransition()
    {
        if (IsShowTips)
            ShowTips();
        await Wait.NextFrame(Gone);
    }

    public void ShowTips() => Show(GetNotOpenedTipsKinds());

    /// <summary>Kinds whose condition is false wait for a later visit.</summary>
    public void ShowTipsWithCondition(IEnumerable<(TipsEnum.TIPS_KIND Kind, bool Condition)> conditions)
    {
        var kinds = GetNotOpenedTipsKinds();
        foreach (var (kind, condition) in conditions)
            if (!condition)
                kinds.Remove(kind);
        Show(kinds);
    }

    /// <summary>Shows the tips of an event, only once.</summary>
    public void ShowTips(string kindCode)
    {
        if (IsTipsOpened(kindCode))
            return;
        Open(new TipsDialogData { TipsKind = _tipsKind, KindCode = kindCode });
        _tipsOpenSaveModel.AddKindCode(kindCode);
    }

    /// <summary>Completes when the dialog is closed. Only then do the tips count as seen.</summary>
    public async Task ShowTipsAsync(CancellationToken cancellation = default)
    {
        if (IsTipsOpened())
            return;
        var (dialog, _) = await _dialogManager.Show(new TipsDialogData { TipsKind = _tipsKind }, SharedDialogs.Tips);
        _dialogManager.Hide(dialog);
        await Wait.Until(() => dialog is null or { IsGone: true }, cancellation);
        _tipsOpenSaveModel.AddTipsKind(_tipsKind);
    }

    List<TipsEnum.TIPS_KIND> GetNotOpenedTipsKinds() =>
        [.. AddTipsKinds.Prepend(_tipsKind).Where(kind => !_tipsOpenSaveModel.IsTipsContains(kind))];

    void Show(IReadOnlyList<TipsEnum.TIPS_KIND> kinds)
    {
        if (kinds.Count == 0)
            return;
        var data = new TipsDialogData();
        foreach (var kind in kinds)
            data.TipsKind = kind;
        Open(data);
        foreach (var kind in kinds)
            _tipsOpenSaveModel.AddTipsKind(kind);
    }

    void Open(TipsDialogData data)
    {
        _showingTips.Value = true;
        ShowDialog(data, SharedDialogs.Tips, callBack: () => _showingTips.Value = false);
    }
}

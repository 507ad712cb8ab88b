/*
 * Decides whether the items in the model may be spent. Initialize either answers at once or shows
 * a simple message dialog, and both ways end in _selectButtonMode, which WaitButton awaits. As
 * there is nothing of its own to show, the methods for animations and layers do nothing.
 */
using Mirel.Interface;
using Mirel.MVRP.Data;
using Tarvo.Model.Dialog;

namespace Tarvo.Presenter.Shared;

/// <summary>A dialog without a view of its own. It asks the player only if something rare would be spent.</summary>
public sealed class UseItemCheckRarityDialogPresenter : BasePresenter, IDialogPresenter
{
    const string UseItem = "UseItem";
    const int RareFrom = 4;

    [Inject]
    readonly UseItemCheckRarityDialogModel _model;

    /// <summary>
    /// SetResult throws if the task is already completed, so each path through Initialize may
    /// answer only once, and Initialize may run only once for each presenter.
    /// </summary>
    readonly TaskCompletionSource<ButtonMode> _selectButtonMode = new();

    public UseItemCheckRarityDialogPresenter() =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = UseItem,
                TitleText = "確認",
                Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
                CncButtonLabel = "やめる",
                DecButtonLabel = "使う",
            }
        );

    /// <summary>
    /// The model must have its items before this runs. Rarities 3 and 5 lead to a question that
    /// names only the second item; with 1 and 3 the answer is BUNDLE_ADMIT without a question.
    /// </summary>
    public void Initialize(DialogData? data)
    {
        var rare = _model.ItemMasters.Where(static item => item.Rarity >= RareFrom).Select(static item => $"「{item.Name}」").ToList();
        // An empty list counts as a refusal, so a caller that forgot SetMasterData doesn't go on
        // to spend anything.
        if (_model.ItemMasters.Count == 0)
        {
            Log.Error("消費アイテムが設定されていません。");
            _selectButtonMode.SetResult(ButtonMode.BUNDLE_DENY);
        }
        else if (rare.Count > 0)
        {
            // The constructor registered this entry under the same name; only the message depends
            // on the items.
            var question = GetSimpleMessageDialogData(UseItem)!;
            question.MessageText = $"{string.Concat(rare)}は、\n貴重なアイテムです。使いますか？";
            ShowSimpleDialog(
                    question,
                    () => _selectButtonMode.SetResult(ButtonMode.BUNDLE_ADMIT),
                    () => _selectButtonMode.SetResult(ButtonMode.BUNDLE_DENY)
                )
                .Forget();
        }
        else
            _selectButtonMode.SetResult(ButtonMode.BUNDLE_ADMIT);
    }

    /// <summary>
    /// If Gone is cancelled before an answer comes, the wait ends with a cancellation exception
    /// instead of lasting forever.
    /// </summary>
    public Task<ButtonMode> WaitButton() => _selectButtonMode.Task.WaitAsync(Gone);

    public void ShowAnimation() { }

    public Task HideAnimation() => Task.CompletedTask;

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }
}

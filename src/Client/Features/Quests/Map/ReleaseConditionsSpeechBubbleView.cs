/*
 * Drives a speech bubble that grows on a click, stays for a moment and shrinks again by itself.
 * Initialize fills in the quest name and the item rows, and OnClickAnim then runs the whole cycle
 * and ends in OnCloseAnim, which can also be called early. The two methods share _isDisplay,
 * IsCloseAnim and one cancellation source, so that they never run two cycles at once.
 */
using System.Numerics;
using Tarvo.View.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>Briefly shows the conditions of an area that opens by itself.</summary>
public sealed class ReleaseConditionsSpeechBubbleView : BaseView
{
    const float MoveTime = .5f;
    const float WaitTime = 1;

    readonly Card _bgObj = new();
    readonly Label _questName = Ui.Text(Type.Small);
    readonly HorizontalGroup _questParent;
    readonly HorizontalGroup _itemParent = Ui.Row();
    CancellationTokenSource? _cancellationTokenSource;
    bool _isDisplay;

    public ReleaseConditionsSpeechBubbleView()
    {
        _questParent = Ui.Row(_questName, Ui.Text(Type.Small, "をクリア")).Gap(0);
        _bgObj.Holding(Ui.Column(_questParent, _itemParent).Gap(4), new Padding(28, 28, 14, 14)).With(new FitToContent());
        _bgObj.Place.Pivot = new(.5f, 0);
        this.Put(_bgObj).Sized(0, 0);
        _bgObj.Place.LocalScale = Vector3.Zero;
        Object.Active = false;
    }

    /// <summary>Whether the bubble is closing.</summary>
    public bool IsCloseAnim { get; private set; }

    /// <summary>
    /// Rows are added to those already there, so call it once per bubble. An empty quest name hides
    /// the whole name line.
    /// </summary>
    public void Initialize(IEnumerable<(ItemMaster Item, int Amount)> conditions, string questName)
    {
        _questName.Text = questName;
        _questParent.Hidden(questName.Length == 0);
        foreach (var (item, amount) in conditions)
        {
            var icon = new Image { TakesHits = false }.Room(56, 56);
            _itemParent.Put(Ui.Row(icon, Ui.Text(Type.Small, $"×{amount}")).Gap(4));
            SetImage(icon, item.AssetName).Forget();
        }
    }

    public async Task OnClickAnim()
    {
        if (_isDisplay)
            return;
        _isDisplay = Object.Active = true;
        var token = Tasks.Renew(ref _cancellationTokenSource, Gone).Token;
        if (await Grow(1).ToTask(token).OrCancelled() || await Wait.Delay(WaitTime * 1000, token: token).OrCancelled())
            return;
        await OnCloseAnim();
    }

    public async Task OnCloseAnim()
    {
        if (!_isDisplay || IsCloseAnim)
            return;
        IsCloseAnim = true;
        // Ends a growth or wait still running in OnClickAnim, which then returns without closing a
        // second time.
        _cancellationTokenSource?.Cancel();
        if (await Grow(0).ToTask(Gone).OrCancelled())
            return;
        // Reset only after the shrinking, so clicks until then are ignored.
        Object.Active = _isDisplay = IsCloseAnim = false;
    }

    ValueTween<Vector3> Grow(float to) => _bgObj.ScaleTo(to, MoveTime).Ease(Ease.Linear).With(this);
}

using Tarvo.Model.Scenario;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>The options of a choice. A single row is below the question, where it covers no figure; several rows are above it.</summary>
public sealed class SelectionView : BaseView
{
    const int MostInRow = 4;
    const float RowWidth = 1760;

    /// <summary>The width for up to three options, which stay within the text box.</summary>
    const float BoxWidth = 1290;
    const float WidestButton = 600;
    const float AppearSeconds = .3f;
    const float ButtonHeight = 92;
    const float Gap = 28;

    /// <summary>From the lower edge of the screen.</summary>
    const float UnderQuestion = 26;
    const float AboveQuestion = 354;

    readonly VerticalGroup _selectionFrame = Ui.Column().Gap(Gap).Aligned(LayoutAlign.LowerCenter);
    readonly Signal<(int Index, int BranchNumber)> _picked = new();
    readonly CanvasGroup _canvasGroup = new();
    readonly List<CustomButton> _selectionButtons = [];
    Tween? _appearing;

    public SelectionView()
    {
        Place.Stretch();
        this.Put(_selectionFrame.With(_canvasGroup).Sized(RowWidth, 576));
    }

    public Observable<(int Index, int BranchNumber)> onSelectionChange => _picked;

    public void ShowSelection(IReadOnlyList<StoryOption> options)
    {
        HideSelection();
        _selectionFrame.Place.Pin(.5f, 0).At(0, options.Count > MostInRow ? AboveQuestion : UnderQuestion);
        var inRow = Math.Clamp(options.Count, 1, MostInRow);
        var width = Math.Min(WidestButton, ((inRow < MostInRow ? BoxWidth : RowWidth) - Gap * (inRow - 1)) / inRow);
        foreach (var row in options.Index().Chunk(inRow))
            _selectionFrame.Put(Ui.Row([.. row.Select(option => Button(option.Index, option.Item, width).Object)]).Gap(Gap));
        _selectionFrame.Object.Active = options.Count > 0;
        // A player who clicks through the text quickly mustn't answer by accident.
        (_canvasGroup.Alpha, _canvasGroup.BlocksHits) = (0, false);
        _appearing?.Kill();
        _appearing = _canvasGroup.FadeTo(1, AppearSeconds).With(this).OnComplete(OnAppeared);
    }

    void OnAppeared()
    {
        _canvasGroup.BlocksHits = true;
        // This also runs at the end of a choice, without options. The player is reading on then, so every click counts.
        if (_selectionButtons.Count > 0)
            Stage.Current.Input.RenewFront();
    }

    CustomButton Button(int index, StoryOption option, float width)
    {
        var button = Ui.Secondary(option.Text, size: 34).Wide(width).High(ButtonHeight).Named($"{index}_{option.BranchNumber}");
        button.Clicked.Subscribe(_ => _picked.Send((index, option.BranchNumber)));
        _selectionButtons.Add(button);
        return button;
    }

    public void HideSelection()
    {
        _selectionFrame.Object.Active = false;
        _selectionButtons.Clear();
        _selectionFrame.Object.DestroyAllChildren();
    }

    public void OnChangeUIOnState(bool isOn) => _selectionFrame.Object.Active = isOn && _selectionButtons.Count > 0;
}

using Mirel.Engine;
using R3;
using Tarvo.Model.Scenario;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>The answers that the player can give. They lie in rows above the question, where they cover nobody's face.</summary>
public sealed class SelectionView : BaseView
{
    const int MostInRow = 3;
    const float RowWidth = 1760;
    const float WidestButton = 656;
    const float ButtonHeight = 96;
    const float Gap = 28;

    readonly VerticalGroup _selectionFrame = Ui.Column().Gap(Gap).Aligned(LayoutAlign.LowerCenter);
    readonly Signal<(int Index, int BranchNumber)> _picked = new();
    bool _hasButtons;

    public SelectionView()
    {
        Place.Stretch();
        this.Put(_selectionFrame.OnScreen(80, 150, RowWidth, 576, LayoutAlign.LowerCenter));
    }

    public Observable<(int Index, int BranchNumber)> onSelectionChange => _picked;

    public void ShowSelection(IReadOnlyList<StoryOption> options)
    {
        HideSelection();
        var inRow = options.Count == 4 ? 2 : Math.Clamp(options.Count, 1, MostInRow);
        var width = Math.Min(WidestButton, (RowWidth - Gap * (inRow - 1)) / inRow);
        foreach (var row in options.Index().Chunk(inRow))
            _selectionFrame.Put(Ui.Row([.. row.Select(option => Button(option.Index, option.Item, width).Object)]).Gap(Gap));
        _selectionFrame.Object.Active = _hasButtons = options.Count > 0;
    }

    CustomButton Button(int index, StoryOption option, float width)
    {
        var button = Ui.Secondary(option.Text, size: 34).Wide(width).High(ButtonHeight).Named($"{index}_{option.BranchNumber}");
        button.Clicked.Subscribe(_ => _picked.Send((index, option.BranchNumber)));
        return button;
    }

    public void HideSelection()
    {
        _selectionFrame.Object.Active = _hasButtons = false;
        _selectionFrame.Object.DestroyChildren();
    }

    public void OnChangeUIOnState(bool isOn) => _selectionFrame.Object.Active = isOn && _hasButtons;
}

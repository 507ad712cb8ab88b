using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>The answers that the player can give.</summary>
public sealed class SelectionView : BaseView
{
    const float ButtonWidth = 900;
    const float ButtonHeight = 96;

    readonly VerticalGroup _selectionFrame = Ui.Column();
    readonly List<CustomButton> _selectionButtons = [];

    public SelectionView()
    {
        Place.Stretch();
        _selectionFrame.Spacing = 28;
        this.Put(_selectionFrame.OnScreen(510, 150, ButtonWidth, 580, LayoutAlign.MiddleCenter));
    }

    /// <summary>The name of the pressed button's object. Once one was pressed, the others are deaf.</summary>
    public Observable<string> onSelectionChange =>
        Observable.Defer(() =>
        {
            var pressed = "";
            return Observable
                .Merge([.. _selectionButtons.Select(static button => button.Clicked.Select(_ => button.Object.Name))])
                .Where(name => pressed.Length == 0 || pressed == name)
                .Do(name => pressed = name);
        });

    public void Initialize()
    {
        _selectionButtons.Clear();
        _selectionFrame.Object.Active = false;
    }

    /// <param name="lines">Each an answer, a stroke, and the number of the branch that it leads to.</param>
    public void ShowSelection(string[] lines)
    {
        HideSelection();
        _selectionFrame.Object.Active = true;
        foreach (var (index, line) in lines.Index())
        {
            var parts = line.Split('/');
            var button = Ui.Secondary(parts[0], size: 34).Sized(ButtonWidth, ButtonHeight).Named($"{index}_{parts[^1]}");
            _selectionButtons.Add(button);
            _selectionFrame.Put(button);
        }
    }

    public void HideSelection()
    {
        _selectionFrame.Object.Active = false;
        foreach (var button in _selectionButtons)
            button.Object.Destroy();
        _selectionButtons.Clear();
    }

    public void OnChangeUIOnState(bool isOn) => _selectionFrame.Object.Active = isOn && _selectionButtons.Count > 0;
}

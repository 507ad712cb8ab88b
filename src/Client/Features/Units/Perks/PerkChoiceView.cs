/*
 * Shows a list of choices as cards, with a button to decide and one to leave. Show rebuilds the
 * cards, and a tap only reports the index through ChooseObservable; the owner answers with Mark,
 * which highlights the card and enables the decide button. The view does not remember the choice
 * beyond that.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>One of a few things to choose, each with what it does; and what follows.</summary>
public sealed class PerkChoiceView : DialogView
{
    const float RowWidth = 960;

    readonly CustomButton _closeButton = Ui.Quiet("もどる");
    readonly CustomButton _decideButton = Ui.Primary("決定");
    readonly Label _emptyText = Ui.Text(Type.Question with { Color = Palette.Quiet });
    readonly VerticalGroup _rows = Ui.Column().Named("Choices");
    readonly List<Card> _cards = [];
    readonly Signal<int> _choose = new();

    /// <param name="closeLabel">What the other button says.</param>
    public PerkChoiceView(string title, string closeLabel, string emptyText)
    {
        _closeButton.Say(closeLabel);
        _emptyText.Text = emptyText;
        (_rows.Spacing, _rows.Align, _rows.Padding) = (22, LayoutAlign.UpperCenter, new Padding(0, 0, 12, 18));
        var scroll = Ui.Scroll(_rows);
        scroll.Place.Stretch(60, 176, 72, 64);
        var buttons = Ui.Buttons(_closeButton, _decideButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        // The 132 equals the 60 and 72 given to the scroll area above, which leaves exactly
        // RowWidth for the cards.
        Body(Ui.Panel(title, scroll, _emptyText.Spot(60, 220, RowWidth, 120), buttons).Sized(RowWidth + 132, 780));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<int> ChooseObservable => _choose;

    public void SetCloseButton(string label, bool isActive)
    {
        // The label is replaced even when the button gets disabled, so it can tell why.
        _closeButton.Say(label);
        _closeButton.Disable = !isActive;
    }

    /// <summary>There is nothing to choose, only to read.</summary>
    public void HideDecideButton() => _decideButton.Object.Active = false;

    public void Show(IReadOnlyList<(string Name, string Note, string Description)> choices)
    {
        // The rows and _cards have to be emptied together, since Mark finds a card by its index.
        _rows.Object.DestroyChildren();
        _cards.Clear();
        _emptyText.Object.Active = choices.Count == 0;
        for (var i = 0; i < choices.Count; i++)
        {
            // The handler below needs its own copy of the index. All handlers would share the
            // loop's i, and every tap would send the number of choices.
            var (index, (name, note, description)) = (i, choices[i]);
            // The name ends at 28 + 660 = 688 and the note starts at 700, so they do not overlap.
            // The note ends at 932, 28 before the edge.
            var card = Ui.Card(
                    Ui.Text(Type.Heading, name, TextAlign.MiddleLeft).Spot(28, 12, RowWidth - 300, 48),
                    Ui.Text(Type.Small with { Color = Palette.Quiet }, note, TextAlign.MiddleRight).Spot(RowWidth - 260, 12, 232, 48),
                    Ui.Text(Type.Small with { Wrap = true, Align = TextAlign.TopLeft }, description).Spot(28, 64, RowWidth - 56, 74)
                )
                .Sized(RowWidth, 148);
            _cards.Add(card);
            _rows.Put(card);
            Ui.Touchable(card).Clicked.Subscribe(_ => _choose.Send(index));
        }
        // New choices start with none chosen, so an earlier mark cannot leave the decide button
        // enabled.
        Mark(-1);
    }

    /// <param name="index">Below 0 for none.</param>
    public void Mark(int index)
    {
        for (var i = 0; i < _cards.Count; i++)
            _cards[i].Chosen = i == index;
        // An index beyond the last card would mark nothing and still enable the button, so callers
        // must stay in range.
        _decideButton.Disable = index < 0;
    }
}

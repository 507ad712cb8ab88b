/*
 * Builds the whole object tree of the party editor in its constructor. The squads, the deck and
 * the footer parts are made first, Coming wraps them with the header into three animated layers,
 * and the view then takes each layer as a child. Last, PartyEditUIPresenter gets the deck, footer
 * and selection that were just placed, to switch between them.
 */
using Mirel.MVRP.View;
using Tarvo.Presenter;
using Tarvo.Presenter.PartyEdit;

namespace Tarvo.View.PartyEdit;

/// <summary>Lays out the party editor: four squads, and below them the deck and the buttons.</summary>
public sealed class PartyEditMainView : BaseView
{
    const float Top = 136;

    public PartyEditMainView()
    {
        Place.Stretch();
        // The enum's value is the column: index 0 begins at x = 32, and index 2 at 32 + 2 * (Width
        // + 32) = 96 + 2 * Width.
        var squads = Enum.GetValues<PartyEnum.PARTY_INDEX>()
            .Select(static index =>
                new PartyPresenter(index).OnScreen(
                    32 + (int)index * (PartyView.Width + 32),
                    Top,
                    PartyView.Width,
                    PartyView.Height,
                    LayoutAlign.UpperCenter
                )
            )
            .ToArray();
        var squadLayer = Ui.Layer("Squads", [.. squads.Select(static squad => squad.Object)]);
        var deck = new SealDeckInfoPresenter().OnScreen(32, 816, SealDeckInfoView.Width, SealDeckInfoView.Height, LayoutAlign.LowerLeft);
        // These are kept in variables because the layer below and PartyEditUIPresenter must get
        // the same instances.
        var (footer, selection) = (new DefaultFooterPresenter(deck), new UnitSelectionPresenter());
        var component = new ViewComponent(
            Coming("Header", ComponentChild.MoveTo.Down, new HeaderPresenter()),
            Coming("Squads", ComponentChild.MoveTo.Up, squadLayer),
            Coming("Footer", ComponentChild.MoveTo.Up, deck, footer, selection)
        );
        this.With(component);
        foreach (var part in component.ComponentChildren)
            this.Put(part.Child);
        this.With(new PartyEditUIPresenter(deck.Object, footer, selection));
    }

    static ComponentChild Coming(string name, ComponentChild.MoveTo way, params ReadOnlySpan<SceneObject> parts)
    {
        var layer = Ui.Layer(name, parts);
        layer.Add(new CanvasGroup());
        // Only the entrance moves, by 48 in the given direction. Leaving has neither a move nor a
        // scale.
        return new(layer)
        {
            InMove = way,
            InScale = ComponentChild.ScaleTo.None,
            OutMove = ComponentChild.MoveTo.None,
            OutScale = ComponentChild.ScaleTo.None,
            MoveDelta = 48,
            Duration = .2f,
        };
    }
}

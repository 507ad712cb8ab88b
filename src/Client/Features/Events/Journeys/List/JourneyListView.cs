/*
 * Lays the panels in a row that scrolls sideways, with a note for an empty board.
 * JourneyListPresenter asks for a panel when it has too few, and hides the surplus itself.
 */
namespace Tarvo.View;

/// <summary>The journeys side by side, like postcards.</summary>
public sealed class JourneyListView : BaseView
{
    readonly HorizontalGroup _panelParent = Ui.Row().Gap(28).Padded(24, 20).Fit();
    readonly EmptyNote _empty = Ui.Empty("いまは、おつかいがありません。", onPaper: false);

    public JourneyListView()
    {
        Place.Stretch();
        this.Put(Ui.ScrollOver(_panelParent, horizontal: true).OnScreen(20, 150, 1880, 890, LayoutAlign.MiddleCenter), _empty.Hidden());
    }

    public SceneObject CreatePanel(ObjectTemplate template)
    {
        var panel = vInstantiate(template, _panelParent);
        // The first three panels pass 0, .05 and .1.
        panel.Get<BaseView>()?.PressOn(.05f * panel.SiblingIndex);
        return panel;
    }

    public void SetEmpty(bool isEmpty) => _empty.Object.Active = isEmpty;
}

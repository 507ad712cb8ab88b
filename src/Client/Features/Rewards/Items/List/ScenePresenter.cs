/*
 * Places the item list on the left and the details of the selected item in a column of fixed width
 * on the right. The header is shown on creation, and the list is loaded on start.
 */
using Tarvo.Model;
using Tarvo.Model.ItemList;

namespace Tarvo.Presenter.ItemList;

/// <summary>The screen with all of the player's items.</summary>
public sealed class ScenePresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly ItemListPresenter _listPresenter = new();

    public ScenePresenter()
    {
        Place.Stretch();
        var (list, detail) = (new SceneObject("Items"), new SceneObject("Detail"));
        // The right inset of 664 is the 632 where the detail column begins plus a gap of 32, so
        // change them together.
        list.Place.Stretch(32, 32, 664, 144);
        detail.Place.AnchorMin = new(1, 0);
        detail.Place.AnchorMax = new(1, 1);
        detail.Place.OffsetMin = new(-632, 32);
        detail.Place.OffsetMax = new(-32, -144);
        Object.Put(list.Put(_listPresenter), detail.Put(new ItemDetailPresenter()));
    }

    protected override void OnCreated() => _sharedSceneModel.ShowHeader(true);

    protected override void OnStarted()
    {
        // Clears a selection left in the model, which the list would otherwise keep if that item
        // is still there. Initialize then selects the first item.
        _sceneModel.SetSelectItem(null);
        _listPresenter.Initialize();
    }
}

/*
 * Builds a row of pockets with a seal for each, and moves the chosen seal between the row and the
 * place for the picked one. The binder's presenter calls CreateData first, pairs pockets and seals
 * by index, and calls SelectSeal when a cover is tapped. SelectedIndex and _selectedSealObject
 * change together, so that both tell of the same seal.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Presenter.Download;

namespace Tarvo.View.Download;

/// <summary>A row of seals in their pockets. The one that the player has taken out is shown larger above the row.</summary>
public sealed class SealBinderView : BaseView
{
    const float _sealGenerateSpace = 264;
    const float _baseScale = .38f;
    const float PickedScale = .72f;

    readonly ObjectTemplate _pocketPrefab = ObjectTemplate.Of<PocketPresenter>();
    readonly SceneObject _sealRoot = new("Seals");
    readonly SceneObject _pocketRoot = new("Pockets");
    readonly SceneObject _pickupRoot = new("PickedUp");
    /// <summary>
    /// Draws nothing; it is there to receive the pointer.
    /// </summary>
    readonly Image _sideChangeArea = new() { Color = SKColors.Transparent };
    SceneObject? _selectedSealObject;

    public SealBinderView()
    {
        Place.Sized(1280, 700);
        _sideChangeArea.Place.Stretch(0, 260, 0, 0);
        _sealRoot.Place.Pin(.5f, 0).At(0, 132);
        _pocketRoot.Place.Pin(.5f, 0).At(0, 132);
        _pickupRoot.Place.Pin(.5f, 0).At(0, 470);
        this.Put(_sideChangeArea, _sealRoot, _pocketRoot, _pickupRoot);
    }

    /// <summary>-1 for none.</summary>
    public int SelectedIndex { get; private set; } = -1;

    /// <summary>Sent when the player releases the pointer over the seal that was taken out.</summary>
    public Observable<PointerEvent> SideChangeButtonObservable => PointerTrigger.Of(_sideChangeArea).WentUp;

    /// <summary>Creates the pockets and their seals, in the same order.</summary>
    public (List<PocketPresenter> Pockets, List<SceneObject> Seals) CreateData(IReadOnlyList<ObjectTemplate> sealPrefabs)
    {
        var (pockets, seals) = (new List<PocketPresenter>(), new List<SceneObject>());
        for (var i = 0; i < sealPrefabs.Count; i++)
        {
            // Centres the row on 0: three seals stand at -264, 0 and 264, two at -132 and 132.
            var x = (i - (sealPrefabs.Count - 1) / 2f) * _sealGenerateSpace;
            var seal = sealPrefabs[i].Copy(_sealRoot);
            seal.Place.AnchoredPosition = new Vector2(x, 0);
            seal.Place.LocalScale = new Vector3(_baseScale);
            seals.Add(seal);
            var pocket = _pocketPrefab.Copy<PocketPresenter>(_pocketRoot);
            pocket.Place.AnchoredPosition = new Vector2(x, 0);
            pockets.Add(pocket);
        }
        return (pockets, seals);
    }

    public void SelectSeal(int index, SceneObject seal)
    {
        // The seal that is already out stays as it is. For another, the former one goes back
        // first, so that at most one is out.
        if (index == SelectedIndex)
            return;
        if (_selectedSealObject is { } before)
            Move(before, _sealRoot, _baseScale);
        Move(seal, _pickupRoot, PickedScale);
        (_selectedSealObject, SelectedIndex) = (seal, index);
    }

    static void Move(SceneObject seal, SceneObject to, float scale)
    {
        // Reads x before the parent changes and sets it again afterwards, so that a seal keeps its
        // column and comes back to its own pocket.
        var x = seal.Place.AnchoredPosition.X;
        seal.SetParent(to);
        seal.Place.AnchoredPosition = new Vector2(x, 0);
        seal.Place.LocalScale = new Vector3(scale);
    }
}

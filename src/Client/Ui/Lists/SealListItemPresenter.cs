/*
 * Fills one recycled row of the seal list and passes on its taps and holds. CreateChildSeals
 * builds the cells once the row exists; after that, UpdateItem gives them the seals of whichever
 * row of data they now stand for. Frames and icons are parallel lists, so the same index means the
 * same cell in both.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A row of seals.</summary>
public sealed class SealListItemPresenter : BasePresenter, IScrollItem
{
    readonly SealListItemView _view = new();
    readonly Signal<SealDTO> _clickSealIcon = new();
    readonly Signal<SealDTO> _holdSealIcon = new();
    IReadOnlyList<SceneObject> _frames = [];
    IReadOnlyList<SealIconPresenter> _sealIconPresenters = [];

    public SealListItemPresenter() => _view.Object.Add(this);

    public Observable<SealDTO> OnClickSealIcon => _clickSealIcon;
    public Observable<SealDTO> OnHoldSealIcon => _holdSealIcon;

    public void SetInfiniteScroll(InfiniteScroll infiniteScroll) => _view.SetInfiniteScroll(infiniteScroll);

    public void CreateChildSeals(int horizontalCount, SceneCategoryEnum.SCENE_CATEGORY currentSceneCategory)
    {
        (_frames, var icons) = _view.CreateChildSeals(horizontalCount, currentSceneCategory);
        // The cells are still inactive here, so the search has to include inactive objects.
        _sealIconPresenters = [.. icons.Select(static icon => icon.GetInChildren<SealIconPresenter>(inactive: true)!)];
        foreach (var icon in _sealIconPresenters)
            icon.Initialize();
        // Frames follow the icons because they look up their icon and initialize it again with
        // their own options, which must be the last ones given.
        foreach (var frame in _frames)
            frame.GetInChildren<ISealListItemFrame>(inactive: true)?.InitializeAfterChild();
        foreach (var icon in _sealIconPresenters)
        {
            icon.onClick_Icon_withDisable.Subscribe(seal => Send(_clickSealIcon, seal));
            icon.onHold_Icon.Subscribe(seal => Send(_holdSealIcon, seal));
        }
    }

    static void Send(Signal<SealDTO> to, SealDTO? seal)
    {
        // A cell without a seal reports null, which stops here, so that subscribers get only real
        // seals.
        if (seal is not null)
            to.Send(seal);
    }

    public void UpdateItem(object itemData, int index)
    {
        // Needs at least as many entries as there are icons, with null for an empty cell. With 5
        // icons and 2 seals left, entries 2 to 4 are null and their frames are hidden.
        var seals = (IReadOnlyList<SealDTO?>)itemData;
        _view.UpdateItem(seals, index);
        for (var i = 0; i < _sealIconPresenters.Count; i++)
        {
            _sealIconPresenters[i].SetData(seals[i], false, false, true);
            _frames[i].Active = seals[i] is not null;
        }
    }

    /// <summary>Updates the seals that are shown with new records.</summary>
    public void UpdateItem(IReadOnlyList<SealDTO> seals)
    {
        // Matches by SealCode and leaves an icon alone if it is empty or its seal isn't among the
        // new records.
        foreach (var icon in _sealIconPresenters)
            if (icon.CurrentSeal is { } shown && seals.FirstOrDefault(seal => seal.SealCode == shown.SealCode) is { } changed)
                icon.SetData(changed, false, false, true);
    }
}

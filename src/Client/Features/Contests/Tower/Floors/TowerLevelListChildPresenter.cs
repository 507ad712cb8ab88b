using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A cell of the floor list, which reuses it for different floors.</summary>
public sealed class TowerLevelListChildPresenter : BasePresenter, IScrollItem
{
    readonly TowerLevelListChildView _view = new();
    TowerListChildData? _data;

    public TowerLevelListChildPresenter() => _view.Object.Add(this);

    /// <summary>Sends the floor that was tapped; null for one that can't be selected.</summary>
    public Observable<TowerListChildData?> ButtonClickObservable =>
        _view.ButtonClickObservable.Select(_ => _data is { Selectable: true } ? _data : null);

    public void UpdateItem(object itemData, int index)
    {
        if (itemData is TowerListChildData data && data != _data)
            _view.SetData(_data = data);
    }
}

/*
 * Combines an enemy's icon with an element icon in its upper left corner, and turns taps into the
 * enemy's master data.
 */
using Tarvo.View;

namespace Tarvo.Presenter.Shared;

/// <summary>An enemy's icon with its element. It reports taps.</summary>
public sealed class EnemyIconPresenter : BasePresenter
{
    readonly EnemyIconView _view = new();
    readonly ElementTypeIconPresenter _elementIcon = new();
    EnemyUnitMaster? _enemyMaster;

    public EnemyIconPresenter()
    {
        _elementIcon.Place.Pin(0, 1).At(-8, 8).Sized(40, 40);
        _view.Put(_elementIcon).Object.Add(this);
    }

    /// <summary>
    /// The master is read at the tap, so it is the latest one given to Initialize, which must have
    /// run before.
    /// </summary>
    public Observable<EnemyUnitMaster> ButtonObservable => _view.ButtonObservable.Select(_ => _enemyMaster!);

    public void Initialize(EnemyUnitMaster enemyMaster, int num, bool isEventExtend)
    {
        _enemyMaster = enemyMaster;
        _view.SetContent(enemyMaster, num, isEventExtend);
        _elementIcon.SetImage(enemyMaster.ElementType);
    }
}

/*
 * Fills the details panel with a row for each seal of the hand. Initialize hides the panel before
 * it adds the rows, and is meant for one call, since rows are added without removing earlier ones.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Describes each seal in the hand.</summary>
public sealed class SealInfosPresenter : BasePresenter
{
    [Inject]
    readonly SealPoolModel _sealPoolModel;

    readonly SealInfosView _sealInfosView;

    public SealInfosPresenter(SealInfosView view) => (_sealInfosView = view).Object.Add(this);

    public void Initialize()
    {
        _sealInfosView.Initialize();
        CreateSealInfos();
    }

    void CreateSealInfos()
    {
        foreach (var seal in _sealPoolModel.Hand)
            _sealInfosView.CreateSealInfo().Initialize(seal);
    }
}

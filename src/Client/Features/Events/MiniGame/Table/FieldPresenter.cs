using Tarvo.Model.MiniGame;
using Tarvo.View.MiniGame;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Presenter.MiniGame;

/// <summary>Puts each seal that has hit onto the stack: tilted to the left, to the right, straight, and so on.</summary>
public sealed class FieldPresenter : BasePresenter
{
    const int MostSeals = 3;

    [Inject]
    readonly SceneModel _model;

    readonly FieldView _view = new();
    SEAL_MISALIGNED _misaligned = SEAL_MISALIGNED.LEFT;

    public FieldPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        Lay(_model.TargetSealMaster, SEAL_MISALIGNED.CENTER);
        _model.OnUpdateFieldObservable.Subscribe(OnUpdateField).AddTo(this);
    }

    void OnUpdateField(SealMaster target)
    {
        _view.CreateOnomatopoeiaEffect().Initialize(Lay(target, _misaligned), _misaligned, target.IsHead);
        _misaligned = _misaligned == SEAL_MISALIGNED.CENTER ? SEAL_MISALIGNED.LEFT : _misaligned + 1;
        if (_view.ChildCount > MostSeals)
            _view.RemoveFirstSeal();
    }

    /// <returns>The seal's rotation, in degrees.</returns>
    float Lay(SealMaster sealMaster, SEAL_MISALIGNED misaligned)
    {
        var (seal, rotationZ) = _view.CreateSeal(ObjectTemplate.Of<SealPresenter>(), misaligned);
        seal.Get<SealPresenter>()!.Initialize(sealMaster);
        return rotationZ;
    }
}

using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>An active ability at a glance, beside its unit.</summary>
public sealed class SimpleAbilityIconPresenter : BasePresenter
{
    readonly SimpleAbilityIconView _view = new();

    public SimpleAbilityIconPresenter() => _view.Object.Add(this);

    public void Initialize(ActiveAbilityMaster master) => _view.Initialize(master);
}

using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

/// <summary>A row for each seal. The panel around the rows is shown and hidden with them.</summary>
public sealed class SealInfosView : Component
{
    static readonly ObjectTemplate _sealInfoPrefab = ObjectTemplate.Of<SealInfoPresenter>();

    public SealInfosView() => this.With(new VerticalGroup { Spacing = 10 });

    public void Initialize() => SetActiveParent(false);

    public void SetActiveParent(bool isActive) => Object.Parent!.Active = isActive;

    public SealInfoPresenter CreateSealInfo() => _sealInfoPrefab.Copy<SealInfoPresenter>(Object);
}

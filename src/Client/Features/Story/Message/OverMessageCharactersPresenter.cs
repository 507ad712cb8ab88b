using Tarvo.Model.Scenario;
using Tarvo.View.Scenario;

namespace Tarvo.Presenter.Scenario;

/// <summary>Hides and shows what is in front of the text box together with it.</summary>
public sealed class OverMessageCharactersPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    readonly OverMessageCharactersView _view = new();

    public OverMessageCharactersPresenter(SceneObject parts)
    {
        Place.Stretch();
        this.Put(_view.Put(parts));
    }

    protected override void OnCreated() => _model.onIsUiOnChanged.Subscribe(_view.OnChangeUIOnState).AddTo(this);
}

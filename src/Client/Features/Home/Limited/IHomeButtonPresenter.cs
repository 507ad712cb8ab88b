using Tarvo.Model;

namespace Tarvo.Presenter.Home;

/// <summary>Implemented by the presenter in the template of a limited-time button.</summary>
public interface IHomeButtonPresenter
{
    void Initialize(HomeButtonMaster master);
    void SetButtonModels(IHomeButtonModels models);
}

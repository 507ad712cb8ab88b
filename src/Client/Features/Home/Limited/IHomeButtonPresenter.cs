using Tarvo.Model;

namespace Tarvo.Presenter.Home;

/// <summary>What makes the template of a limited-time button do something.</summary>
public interface IHomeButtonPresenter
{
    void Initialize(HomeButtonMaster master);
    void SetButtonModels(IHomeButtonModels models);
}

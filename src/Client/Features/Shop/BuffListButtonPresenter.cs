using Tarvo.Art;
using Tarvo.Model;

namespace Tarvo.Presenter.Shop;

/// <summary>In a shop that sells quest buffs: the button to the list of the player's buffs.</summary>
public sealed class BuffListButtonPresenter : BasePresenter
{
    [Inject]
    readonly AdventureBuffListDialogModel _dialogModel;

    string _kindCode = "";

    public BuffListButtonPresenter()
    {
        var button = Ui.Secondary("効果一覧", Sign.Sword, 26).Hidden();
        button.Object.Add(this);
        button.Clicked.Subscribe(_ => OnClickBuffButton());
    }

    public void UpdateData(string? kindCode) => _kindCode = kindCode ?? "";

    public void SetActive(bool isActive) => Object.Active = isActive;

    void OnClickBuffButton()
    {
        _dialogModel.SetQuestRevisedCode(_kindCode);
        ShowModelDialog(_dialogModel);
    }
}

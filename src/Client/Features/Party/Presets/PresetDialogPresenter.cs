using Mirel.MVRP.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The dialog with the saved formations and decks. It closes when the player uses a deck.</summary>
public sealed class PresetDialogPresenter : BaseDialogPresenter<PresetDialogView>
{
    public PresetDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.DeckList.ClosedObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        _view.PartyList.Initialize();
        _view.PartyPresetToggleObservable.Subscribe(isOn => _view.PartyList.Object.Active = isOn);
        _view.DeckPresetToggleObservable.Subscribe(isOn => _view.DeckList.Object.Active = isOn);
    }
}

/*
 * Lays out the pause dialog: tabs on top, a page for each tab in a room of shared height, and the
 * buttons below. The constructor builds everything, and Initialize then sets what depends on the
 * battle, which is the height and the wording of the surrender button. Clicks leave as observables
 * for the presenter to act on.
 */
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class PauseDialogView : DialogView
{
    const float Width = 1760;
    const float PartyHeight = 149;

    /// <summary>Fits five seals, or four enemies.</summary>
    const float LeastPageHeight = 456;
    const string SurrenderButtonString = "やり直す";

    readonly CustomButton _closeButton = Ui.Primary("続ける", size: 46);
    readonly CustomButton _modalButton = new OutsideButton();
    readonly CustomButton _optionButton = Ui.Quiet("バトル設定");
    readonly CustomButton _surrenderButton = Ui.Quiet("あきらめる");
    readonly LayoutElement _room = new();
    /// <summary>
    /// The enemy and seal pages are made through their presenters, which create the view and add
    /// themselves to its object; Get then fetches that view. The party page needs no presenter, as
    /// its rows bring their own.
    /// </summary>
    readonly TogglePack[] _togglePacks =
    [
        new(Ui.Tab("パーティ"), new PausePlayerPartiesView()),
        new(Ui.Tab("敵"), new PauseEnemiesPresenter().Get<PauseEnemiesView>()!),
        new(Ui.Tab("シール"), new PauseSealsPresenter().Get<PauseSealsView>()!),
    ];

    public PauseDialogView()
    {
        var tabs = Ui.Tabs([.. _togglePacks.Select(static pack => pack.Toggle)]);
        var pages = Ui.Layer("Pages", [.. _togglePacks.Select(static pack => Ui.Layer("Page", pack.WindowView))]);
        var buttons = Ui.Row(
                _optionButton.Sized(300, 84),
                _surrenderButton.Sized(300, 84),
                Ui.Text(Type.Note, "クリックするとくわしく見られます。").Grow(),
                _closeButton.Sized(480, 104)
            )
            .Gap(32);
        _room.FillAcross().Put(pages).InTray(12);
        this.Put(_modalButton);
        Body(Ui.Dialog("ひとやすみ", Width, tabs.High(68).FillAcross(), _room, buttons.FillAcross()));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>A click outside the dialog.</summary>
    public Observable<Unit> ModalButtonObservable => _modalButton.Clicked;
    public Observable<Unit> SurrenderButtonObservable => _surrenderButton.Clicked;
    public Observable<Unit> OptionButtonObservable => _optionButton.Clicked;

    /// <param name="parties">The number of parties. It sets the height of all pages, so that the tabs stay under the pointer.</param>
    public void Initialize(bool isAllOutBattle, int parties)
    {
        // Three parties need 3 * 149 + 40 - 12 = 475, which is above the minimum. Two need 326, so
        // they get 456.
        _room.High(Math.Max(LeastPageHeight, parties * PartyHeight + 2 * BasePauseWindowView.Ends - 12));
        foreach (var pack in _togglePacks)
            pack.Initialize();
        // Matches the retry question that the presenter asks in an all-out battle.
        if (isAllOutBattle)
            _surrenderButton.Say(SurrenderButtonString);
    }

    /// <summary>
    /// Pressing the button sends the back key down the same path as a click on it, so the battle
    /// resumes before the dialog is answered.
    /// </summary>
    public override Task OnBackKey(Action action)
    {
        PressQuietly(_closeButton);
        return Task.CompletedTask;
    }
}

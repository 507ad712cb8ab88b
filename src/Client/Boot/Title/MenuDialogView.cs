/*
 * Lays out the title's menu, with a grid of six buttons, the player's ID below it and a button to
 * close, and passes the clicks on as observables. It decides nothing itself: MenuDialogPresenter
 * subscribes to the clicks and calls Initialize with the ID, both when it sets up the dialog and
 * after the player has been deleted.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Title;

/// <summary>The title's menu: terms, news, support, settings and resets.</summary>
public sealed class MenuDialogView : DialogView
{
    readonly Label _userIdText = Ui.Text(Type.Small);
    readonly CustomButton _noticeButton = Ui.Secondary("お知らせ", Sign.Bell);
    readonly CustomButton _configButton = Ui.Secondary("設定", Sign.Gear);
    readonly CustomButton _termsOfServiceButton = Ui.Secondary("利用規約", Sign.Page);
    readonly CustomButton _supportButton = Ui.Secondary("お問い合わせ", Sign.Letter);
    readonly CustomButton _cacheClearButton = Ui.Quiet("キャッシュクリア");
    readonly CustomButton _userDataDeleteButton = Ui.Danger("プレイヤーデータの削除");
    readonly CustomButton _okButton = Ui.Quiet("閉じる");

    public MenuDialogView()
    {
        _userIdText.Place.Sized(960, 40);
        Body(
            Ui.Dialog(
                "メニュー",
                1120,
                Ui.Grid(
                        2,
                        464,
                        108,
                        28,
                        _noticeButton,
                        _configButton,
                        _termsOfServiceButton,
                        _supportButton,
                        // On the left, where its question has the "no": a second click from habit mustn't delete a player.
                        _userDataDeleteButton,
                        _cacheClearButton
                    )
                    .Fit(),
                _userIdText,
                Ui.Buttons(_okButton)
            )
        );
    }

    /// <summary>
    /// The clicks go out without any check. The questions that must come before clearing the cache
    /// or deleting the player are asked in MenuDialogPresenter.
    /// </summary>
    public Observable<Unit> TermsOfServiceButtonObservable => _termsOfServiceButton.Clicked;
    public Observable<Unit> CacheClearButtonObservable => _cacheClearButton.Clicked;
    public Observable<Unit> NoticeButtonObservable => _noticeButton.Clicked;
    public Observable<Unit> SupportButtonObservable => _supportButton.Clicked;
    public Observable<Unit> UserDataDeleteButtonObservable => _userDataDeleteButton.Clicked;
    public Observable<Unit> ConfigButtonObservable => _configButton.Clicked;
    public Observable<Unit> OkButtonObservable => _okButton.Clicked;

    /// <param name="id">"0" while this device has no player.</param>
    public void Initialize(string id)
    {
        // An ID of "123" shows as "プレイヤーID : 123", while "0" gives an empty text.
        _userIdText.Text = id == "0" ? "" : "プレイヤーID : " + id;
        // Set in both directions, since this runs again on an open dialog: after a deletion the ID
        // changes to "0" and the label must disappear.
        _userIdText.Object.Active = id != "0";
    }
}

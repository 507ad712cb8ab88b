/*
 * Builds the panel with the selected seal's icon, texts and buttons. Only the inner content is
 * switched on and off, and IsActive reports its state. UpdateContent stores the seal that the deck
 * and link buttons send, so it has to run whenever the panel is shown for another seal.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The seal that is selected in the deck editor, on a panel over the lower part of the deck.</summary>
public sealed class SealDetailView : BaseView
{
    public const float Height = 520;

    readonly Label _secondNameText = Ui.Text(Type.Note, align: TextAlign.MiddleLeft);
    readonly Label _sealNameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _levelText = Ui.Text(Type.Small);
    readonly Label _xpText = Ui.Text(Type.Caption);
    readonly Label _bpText = Ui.Text(Type.Caption);
    readonly Label _descriptionText = Ui.Text(Type.Description);
    readonly CustomToggle _showConfirmToggle = Ui.Check("いつも見る");
    readonly CustomButton _linkButton = Ui.Quiet("リンク", Sign.Party, 28);
    readonly CustomButton _deckChangeButton = Ui.Primary("編成する", size: 36);
    readonly Panel _content;
    /// <summary>
    /// Null until the first UpdateContent. The buttons that send it sit in the content, which
    /// starts hidden, so the caller must set a seal as soon as it shows the panel.
    /// </summary>
    SealDTO? _currentSeal;

    public SealDetailView(Component sealIcon)
    {
        var names = Ui.Column(_secondNameText.FillAcross(), _sealNameText.FillAcross(), Ui.Row(_levelText, _xpText, _bpText).Gap(32))
            .Gap(8)
            .Aligned(LayoutAlign.MiddleLeft);
        // The description takes the height left between the head and the buttons; in the bottom
        // row, only the deck button takes the spare width.
        _content = Ui.Panel()
            .Holding(
                Ui.Column(
                    Ui.Row(sealIcon.Sized(SealIconView.Size, SealIconView.Size), names.Grow()).Gap(28).FillAcross(),
                    _descriptionText.Grow().FillAcross(),
                    Ui.Row(_showConfirmToggle.Wide(204).High(56), _linkButton.Wide(164).High(80), _deckChangeButton.High(100).Grow())
                        .Gap(24)
                        .FillAcross()
                )
            );
        _content.Place.Stretch();
        this.Put(_content.Hidden());
    }

    public bool IsActive => _content.Object.ActiveSelf;
    /// <summary>
    /// The seal is read at the click, so one subscription serves each seal shown later.
    /// </summary>
    public Observable<SealDTO> DeckChangeButtonObservable => _deckChangeButton.Clicked.Select(_ => _currentSeal!);
    public Observable<SealDTO> LinkButtonObservable => _linkButton.Clicked.Select(_ => _currentSeal!);
    public Observable<bool> ShowConfirmToggleObservable => _showConfirmToggle.Changed;

    /// <summary>
    /// Sets the toggle silently, so ShowConfirmToggleObservable reports only changes made on the
    /// toggle itself.
    /// </summary>
    public void UpdateShowConfirm(bool isOn) => _showConfirmToggle.SetWithoutNotify(isOn);

    public void UpdateContent(SealDTO seal, bool inDeck)
    {
        _currentSeal = seal;
        var master = seal.SealMaster;
        (_secondNameText.Text, _sealNameText.Text) = (master.SecondName, master.Name);
        (_levelText.Text, _xpText.Text, _bpText.Text) = ($"Lv {seal.Level}", $"XP {master.Cost}", $"BP + {master.Cost}");
        // The active ability is read only if the list has entries; otherwise the previous seal's
        // text is cleared.
        _descriptionText.Text = seal.SealAbilityMasters is { Count: > 0 } ? seal.NowActiveAbilityMaster.Description : "";
        // The label names what a press will do: remove a seal that is in the deck, or add one that
        // isn't.
        _deckChangeButton.Say(inDeck ? "編成から外す" : "編成する");
    }

    public void Show()
    {
        // When another seal is selected while the panel is open, only its content changes and
        // PressOn isn't called again.
        if (IsActive)
            return;
        _content.Object.Active = true;
        _content.PressOn();
    }

    /// <summary>
    /// The last seal stays stored until the next UpdateContent replaces it.
    /// </summary>
    public void Hide() => _content.Object.Active = false;
}

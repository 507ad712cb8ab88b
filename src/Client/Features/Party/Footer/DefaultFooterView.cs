/*
 * Builds the lower right controls of the party screen and hands their taps on as observables, for
 * a presenter to act on. The constructor sorts them into three layers, and UpdateButton shows
 * either the start and default layers or the leader layer. Two start buttons share one place:
 * SetQuestStartInfoActive chooses which is visible, while text, sound, price and grey state are
 * written to both, so a swap needs no further update. A row of optional controls can sit above
 * them, and a method that shows or hides part of that row must call PlaceStart afterwards.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>The buttons for the parties, above all the start button.</summary>
public sealed class DefaultFooterView : BaseView
{
    /// <summary>
    /// Positions are in reference screen units, with y counted downwards from the top edge.
    /// </summary>
    const float Top = 816;
    const float Bottom = 1048;
    const float StartLeft = 1464;
    const float StartWidth = 424;
    const float ToggleHeight = 52;

    [Inject]
    readonly TemplateColors _templateColors;

    /// <summary>
    /// The tutorial's mark sits on this start button and not on the one for the quest buff.
    /// </summary>
    readonly StartButton _startButton = new StartButton().With(
        new TutorialObject(TutorialEnum.STATE.PARTY_EDIT, TutorialObject.StartButton)
    );
    readonly StartButton _startButtonQuestBuff = new();
    readonly CustomButton _autoFormationButton = Ui.Secondary("おまかせ", Sign.Wand, 28)
        .With(new TutorialObject(TutorialEnum.STATE.PARTY_EDIT, TutorialObject.AutoFormation));
    readonly Badge _idleBadge = Ui.Badge("ユニットが待機中");
    readonly CustomButton _leaderSelectButton = Ui.Secondary("リーダー", Sign.Crown, 28);
    readonly CustomButton _presetButton = Ui.Secondary("プリセット", size: 28);
    readonly CustomButton _resetButton = Ui.Quiet("リセット", size: 28);
    readonly CustomButton _decisionButton = Ui.Primary("決定", size: 58);
    readonly CustomToggle _questBuffToggle = Ui.Switch();
    readonly CustomButton _autoBattleButton = Ui.Quiet("くりかえし", size: 22);
    readonly SceneObject _questBuffParent = new("QuestBuff");
    readonly SceneObject _autoTextParent = new("Auto");
    readonly SceneObject _startButtons;
    readonly SceneObject _defaultButtons;
    readonly SceneObject _leaderButtons;

    public DefaultFooterView()
    {
        Place.Stretch();
        _idleBadge.Place.Pin(.5f, 1).At(0, 16);
        // As a child of the button, the badge moves and disappears with it. It stays hidden until
        // SetIdleBadgeActive.
        _autoFormationButton.Put(_idleBadge.Hidden());
        // The left 156 units stay free for the repeat button, which is 140 wide in the same row.
        // The label ends at 298 and the switch fills 316 to 424, the right edge of the start
        // button.
        _questBuffParent.Put(
            Ui.Text(Type.OnPicture with { Size = 22 }, "クエストバフ", TextAlign.MiddleRight).Spot(156, 0, 142, ToggleHeight),
            _questBuffToggle.Spot(StartWidth - 108, 0, 108, ToggleHeight)
        );
        Fix(_questBuffParent, StartLeft, Top - 8, StartWidth, ToggleHeight);
        // This text stretches over the whole row, in the same place as the quest buff controls, so
        // showing both would lay one over the other.
        _autoTextParent.Put(Ui.Text(Type.OnPicture, "勝つと次の階へ進みます").Placed(static p => p.Stretch()));
        Fix(_autoTextParent, StartLeft, Top - 8, StartWidth, ToggleHeight);
        _autoBattleButton.OnScreen(StartLeft, Top - 8, 140, ToggleHeight, LayoutAlign.LowerRight);
        _startButtons = Ui.Layer(
            "Start",
            _startButton,
            _startButtonQuestBuff,
            _questBuffParent,
            _autoTextParent,
            _autoBattleButton.Hidden()
        );
        _defaultButtons = Ui.Layer(
            "Default",
            Button(_autoFormationButton, 0, 0),
            Button(_leaderSelectButton, 1, 0),
            Button(_presetButton, 0, 1),
            Button(_resetButton, 1, 1)
        );
        _leaderButtons = Ui.Layer(
            "Leader",
            Ui.Column(
                    Ui.Glyph(Sign.Crown, 64, Palette.Gold),
                    Ui.Text(Type.OnPicture with { Size = 30 }, "リーダーにするユニットを\nクリックしてください")
                )
                .OnScreen(1020, Top, 420, Bottom - Top, LayoutAlign.LowerRight),
            _decisionButton.OnScreen(StartLeft, Top, StartWidth, Bottom - Top, LayoutAlign.LowerRight)
        );
        this.Put(_startButtons, _defaultButtons, _leaderButtons);
        // Comes after the repeat button has been hidden, because PlaceStart reads which parts of
        // the row are visible.
        PlaceStart();
    }

    /// <summary>
    /// Places a button in a grid of two by two. Column 1, row 1 starts at 1244, 946 and ends at
    /// 1432, 1048: level with Bottom, and 32 units left of the start button.
    /// </summary>
    static CustomButton Button(CustomButton button, int column, int row) =>
        button.OnScreen(1028 + column * 216, Top + row * 130, 188, 102, LayoutAlign.LowerRight);

    /// <summary>
    /// Anchors the part to the lower right corner of the screen, with its own upper left corner as
    /// pivot. The anchor lies at the bottom while y is counted from the top, hence ReferenceHeight
    /// - y; x becomes an offset to the left.
    /// </summary>
    static void Fix(SceneObject part, float x, float y, float width, float height)
    {
        part.Place.AnchorMin = part.Place.AnchorMax = new(1, 0);
        part.Place.Pivot = new(0, 1);
        part.Place.At(x - Screen.ReferenceWidth, Screen.ReferenceHeight - y).Sized(width, height);
    }

    /// <summary>Places the start button, below the row of other controls if there is one.</summary>
    void PlaceStart()
    {
        // With a row, the button starts at 816 + 52 + 16 = 884 and is 164 high; without one it
        // starts at 816 and is 232 high. The lower edge stays at 1048 either way.
        var hasRow = _questBuffParent.ActiveSelf || _autoTextParent.ActiveSelf || _autoBattleButton.Object.ActiveSelf;
        var top = hasRow ? Top + ToggleHeight + 16 : Top;
        // The hidden button is placed too, because SetQuestStartInfoActive swaps the two without a
        // new layout.
        foreach (var button in (StartButton[])[_startButton, _startButtonQuestBuff])
            button.OnScreen(StartLeft, top, StartWidth, Bottom - top, LayoutAlign.LowerRight);
    }

    public ItemIconPresenter ItemIcon => _startButton.ItemIcon;
    public ItemIconPresenter ItemIconQuestBuff => _startButtonQuestBuff.ItemIcon;

    /// <summary>
    /// StartButton filters its taps by the grey state, so one tap reaches either this observable or
    /// the NotInteractable one, not both.
    /// </summary>
    public Observable<int> OnStartButtonObservable => _startButton.Clicked;
    public Observable<int> StartButtonNotInteractableObservable => _startButton.ClickedWhileGray;
    public Observable<int> OnStartButtonQuestBuffObservable => _startButtonQuestBuff.Clicked;
    public Observable<int> StartButtonQuestBuffNotInteractableObservable => _startButtonQuestBuff.ClickedWhileGray;
    public Observable<Unit> OnAutoBattleButtonObservable => _autoBattleButton.Clicked;
    public Observable<Unit> OnDecisionButtonObservable => _decisionButton.Clicked;
    public Observable<Unit> OnLeaderSelectButtonObservable => _leaderSelectButton.Clicked;
    public Observable<Unit> OnAutoFormationButtonObservable => _autoFormationButton.Clicked;
    public Observable<Unit> OnPresetButtonObservable => _presetButton.Clicked;
    public Observable<Unit> OnResetButtonObservable => _resetButton.Clicked;
    public Observable<bool> OnQuestBuffToggleObservable => _questBuffToggle.Changed;

    public void SetActive(bool active) => Object.Active = active;

    /// <summary>
    /// Switches whole layers and leaves the buttons inside them alone, so the start button chosen
    /// before leader mode is still the chosen one afterwards.
    /// </summary>
    public void UpdateButton(bool leaderMode)
    {
        _startButtons.Active = _defaultButtons.Active = !leaderMode;
        _leaderButtons.Active = leaderMode;
    }

    /// <summary>Marks the button that brings idle units into the squads.</summary>
    public void SetIdleBadgeActive(bool isActive) => _idleBadge.Object.Active = isActive;

    public void SetQuestBuffToggleActive(bool isActive)
    {
        _questBuffParent.Active = isActive;
        PlaceStart();
    }

    /// <summary>Shows the button that repeats the quest.</summary>
    public void SetAutoBattleButtonActive(bool isActive)
    {
        _autoBattleButton.Object.Active = isActive;
        PlaceStart();
    }

    /// <summary>
    /// Sets the switch from code without reporting it as a change by the player.
    /// </summary>
    public void SetQuestBuffToggleOn(bool isOn) => _questBuffToggle.SetWithoutNotify(isOn);

    public void SetActiveAutoText(bool isActive)
    {
        _autoTextParent.Active = isActive;
        PlaceStart();
    }

    /// <summary>
    /// Relabels both buttons for choosing instead of departing, and hides the price.
    /// </summary>
    public void ChangeStartButtonSettingForAllOutBattle()
    {
        _startButton.Text = _startButtonQuestBuff.Text = "選ぶ";
        _startButton.Sound = _startButtonQuestBuff.Sound = CustomButton.SE_TYPE.SELECT_CHARA;
        ChangeStartButtonSettingForNoRequiredItem();
    }

    /// <summary>
    /// Lasts until the next SetRequiredInfo, which turns the price on again, so call this after it.
    /// </summary>
    public void ChangeStartButtonSettingForNoRequiredItem() => _startButton.HasPrice = _startButtonQuestBuff.HasPrice = false;

    /// <summary>
    /// True makes the buttons usable and false turns them grey, since StartButton sets Disable to
    /// the opposite.
    /// </summary>
    public void SetStartButtonGray(bool isChallengeable) =>
        _startButton.IsChallengeable = _startButtonQuestBuff.IsChallengeable = isChallengeable;

    public void SetQuestStartInfoActive(bool isUseQuestBuff)
    {
        _startButton.Object.Active = !isUseQuestBuff;
        _startButtonQuestBuff.Object.Active = isUseQuestBuff;
    }

    /// <param name="additionalUseNum">The additional cost of the buff.</param>
    public void SetRequiredInfo(int itemNum, int requiredNum, bool isUseQuestBuff, int additionalUseNum)
    {
        SetQuestStartInfoActive(isUseQuestBuff);
        // Owning exactly the required number is enough: 10 of 10 gives white, 9 of 10 the
        // lightened warning colour.
        var color = _templateColors.GetColor(itemNum < requiredNum ? "Warning" : "True");
        // Both colours are meant for paper. On the button, lighter ones are easier to read.
        var light = itemNum < requiredNum ? color.Light(.75f) : SkiaSharp.SKColors.White;
        // The colour goes into the text as markup, which StartButton enables for its stock label.
        // Two hex digits per channel keep the code six long, even for a channel below 16.
        var stock = $"<color=#{light.Red:x2}{light.Green:x2}{light.Blue:x2}>{itemNum:N0}</color>";
        foreach (var button in (StartButton[])[_startButton, _startButtonQuestBuff])
        {
            button.HasPrice = true;
            button.SetPrice(stock, requiredNum);
        }
        // Only the button for the quest buff names the extra cost; an additional 10 reads +10.
        _startButtonQuestBuff.Attention = $"スタミナ消費 +{additionalUseNum}";
    }
}

/*
 * Draws a quest as a wide card that is reused for other quests as the list scrolls, so each update
 * has to overwrite what the last quest left behind. UpdateItem sets what belongs to the quest
 * itself, and UpdateTryLimit sets what changes with progress. Icons are loaded in the background,
 * and the name last asked for is remembered to avoid repeated loads.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.ElementQuestList;

/// <summary>A material quest: its reward, its cost, and whether it can be played today.</summary>
public sealed class ElementQuestItemView : BaseScrollItemView
{
    public enum ButtonType
    {
        NORMAL = 0,
        EX = 1,
    }

    readonly Card _card = new();
    readonly Image _questIcon = new() { TakesHits = false };
    readonly Image _requiredItemIcon = new() { TakesHits = false };
    readonly Label _title = Ui.Text(Type.Heading with { Size = 34 }, "", TextAlign.MiddleLeft);
    readonly Label _requiredNumText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _recommendedPowerText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleLeft);
    readonly Label _tryLimitText = Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, "", TextAlign.MiddleRight);
    readonly MissionStarsView _missionIcons = new();
    readonly Sticker _mask = new("element-mask", static (c, r) => c.DrawPath(Shape.Round(r, 22), Ink.Fill(Palette.Night.Fade(.4f))), 0);
    readonly Sticker _lockObject = Ui.Glyph(Sign.Lock, 64);
    readonly CustomButton _questButton;
    /// <summary>
    /// Starting empty means that a quest without an icon name triggers no load on a fresh cell.
    /// </summary>
    string _questIconName = "";
    string _requiredItemIconName = "";

    public ElementQuestItemView()
    {
        _card.Place.Stretch();
        _questButton = Ui.Touchable(_card, CustomButton.SE_TYPE.DECIDE);
        _mask.Place.Stretch();
        // Beside the stars.
        _lockObject.Place.At(240, 0);
        _card.Put(
            _questIcon.Spot(28, 18, 124, 124),
            _title.Spot(184, 18, 760, 56),
            _recommendedPowerText.Spot(184, 84, 360, 48),
            _missionIcons.Spot(560, 88, 180, 40),
            _tryLimitText.Spot(960, 18, 200, 56),
            _requiredItemIcon.Spot(1000, 80, 56, 56),
            _requiredNumText.Spot(1068, 84, 100, 48),
            _mask.Put(_lockObject)
        );
        this.Put(_card).Sized(1200, 160);
    }

    public Observable<Unit> QuestButtonObservable => _questButton.Clicked;

    public void UpdateItem(
        int index,
        ButtonType type,
        string title,
        int requiredNum,
        int recommendedPower,
        string questIconName,
        string requiredItemIconName
    )
    {
        // This is the inherited overload, which takes just the index.
        UpdateItem(index);
        (_title.Text, _requiredNumText.Text) = (title, $"×{requiredNum:N0}");
        _recommendedPowerText.Text = $"推奨戦力 {recommendedPower:N0}";
        // The null matters on reuse: without it a normal quest would keep the gold of an earlier
        // EX quest.
        _card.Tint = type == ButtonType.EX ? Palette.Gold.Light(.7f) : null;
        Load(_questIcon, questIconName, ref _questIconName);
        Load(_requiredItemIcon, requiredItemIconName, ref _requiredItemIconName);
    }

    /// <summary>
    /// The reference lets one method serve both icons, each with its own remembered name.
    /// </summary>
    void Load(Image image, string name, ref string shown)
    {
        if (name == shown)
            return;
        // Noted before the load has finished, so another update with the same name doesn't start a
        // second one.
        shown = name;
        SetImage(image, name).Forget();
    }

    /// <param name="isBlocked">Whether the quest is locked, or used up for today. A tap still shows why.</param>
    public void UpdateTryLimit(bool isLocked, bool isBlocked, string tries, bool[] missions)
    {
        _tryLimitText.Text = tries;
        _mask.Object.Active = isBlocked;
        // The button isn't disabled, just given another sound, so the tap still reaches the
        // presenter.
        _questButton.SeTypeValue = isBlocked ? CustomButton.SE_TYPE.LOCK : CustomButton.SE_TYPE.DECIDE;
        // The lock lies inside the mask, so it can be seen only while the mask is active. A locked
        // quest therefore has to be passed as blocked too, while a used-up one shows the mask
        // alone.
        _lockObject.Object.Active = isLocked;
        _missionIcons.Show(missions);
    }
}

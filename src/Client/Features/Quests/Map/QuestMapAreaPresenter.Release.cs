/*
 * Handles taps on the cloud and plays the unlocking. A tap first passes the period check, then
 * either opens the bubble with the conditions or asks for confirmation. After a yes, the
 * conditions are checked on the client, the server is asked, and only then does the cloud open.
 * Areas that open on entry use CheckReleaseQuestOnEnterMap and then ReleaseQuestOnEnterMap, so
 * both ways end in the same animation.
 */
using Tarvo.Art;
using Tarvo.Shared;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

// Unlocking an area: the confirmation, the server's answer, and the animation of the cloud.
partial class QuestMapAreaPresenter
{
    void OnClickLockButton()
    {
        if (ConditionMessageWithReturnFrag())
            return;
        if (!IsCheckConditionOnEnterMap)
            AskForRelease();
        else if (!_view.Bubble.IsCloseAnim)
        {
            // Tells the listeners which area is opening its bubble; OnClickOtherLockIcon skips the
            // area with this id.
            _showAmountBubble.Send(Object.Id);
            _view.Bubble.OnClickAnim().Forget();
        }
    }

    /// <summary>Called when an area shows its conditions. The other areas close their bubbles.</summary>
    public void OnClickOtherLockIcon(int instanceId)
    {
        if (IsCheckConditionOnEnterMap && instanceId != Object.Id)
            _view.Bubble.OnCloseAnim().Forget();
    }

    /// <returns>Whether there is nothing more to show.</returns>
    bool ConditionMessageWithReturnFrag()
    {
        // Initialize subscribes to no taps once the event is over, so this matters when the event
        // ends while the map is open.
        if (IsEventOver)
        {
            Utility.ShowToast(DefineValue.END_EVENT_TOAST_MESSAGE, Object.Id);
            return true;
        }
        var now = ServerTime.Now;
        if (Target.CheckWithinPeriod(now))
            return false;
        var isBefore = now < Target.BeginningAt;
        Utility.ShowToast(isBefore ? QuestTexts.OpensAt(Target.BeginningAt) : QuestTexts.PeriodIsOver, Object.Id);
        // Before the opening time the toast appears and the tap still goes on to the conditions;
        // after the end it stops here.
        return !isBefore;
    }

    void AskForRelease()
    {
        var question = GetSimpleMessageDialogData(RELEASE_CONFIRM)!;
        // Conditions of an unknown kind give an empty line, which is dropped from the question.
        var lines = _conditionData.Select(data => GetReleaseConditionText(data.Condition)).Where(static line => line.Length > 0);
        if (_prevQuestName.Length > 0)
            lines = lines.Prepend(_prevQuestName + "のクリア");
        // A new dialog entry is built so that the registered one keeps its own message for the
        // next tap.
        ShowSimpleDialog(
                new()
                {
                    TitleText = question.TitleText,
                    MessageText = string.Join("\n", lines) + "\n\n" + question.MessageText,
                    Buttons = question.Buttons,
                    YesButtonLabel = question.YesButtonLabel,
                    NoButtonLabel = question.NoButtonLabel,
                },
                () => ReleaseQuestOnClickLockButton().Forget()
            )
            .Forget();
    }

    /// <summary>Names the required item, the amounts that the player has and needs, and whether they are used up.</summary>
    string GetReleaseConditionText(QuestReleaseConditionMaster condition)
    {
        if (!IsKnown(condition))
            return "";
        var (name, held) = GetItemData(condition);
        var count = Coloured($"{held}/{condition.KindValue}こ", Passes(condition));
        return condition.Kind == (int)QuestReleaseConditionMaster.CONDITION_KIND.ITEM
            ? $"{name} {count}を使う"
            : $"{name} {count}を持っている";
    }

    /// <summary>
    /// The mask drops the alpha byte and X6 pads to six digits, so 0xFF0A1B2C becomes 0A1B2C.
    /// </summary>
    static string Coloured(string text, bool isEnough) =>
        $"<color=#{(uint)(isEnough ? Palette.MintDeep : Palette.CoralDeep) & 0xFFFFFF:X6}>{text}</color>";

    async Task ReleaseQuestOnClickLockButton()
    {
        // Lists only what is short: with 3 held and 10 needed, the line says 7 more. The amounts
        // are read again here, after the confirmation.
        var missing = _conditionData
            .Where(data => !Passes(data.Condition))
            .Select(data => (Item: GetItemData(data.Condition), data.Condition.KindValue))
            .Select(static needed =>
                $"{needed.Item.Name}が{Coloured($"あと{needed.KindValue - needed.Item.Held}個", isEnough: false)}足りません"
            )
            .ToList();
        if (!_isClearPrevQuest)
            missing.Insert(0, _prevQuestName + "が未クリア");
        if (missing.Count > 0)
        {
            var alert = GetSimpleMessageDialogData(CONDITION_ALERT_CONFIRM)!;
            await ShowSimpleMessage(alert.TitleText, string.Join("\n", missing) + "\n\n" + alert.MessageText);
            return;
        }
        // Held until the method returns, so it covers the server call and the whole animation.
        using var hold = HoldScreen();
        if (!await _mapModels.QuestModel.ReleaseQuest(Target.Code, false))
            return;
        await ReleaseQuestOnEnterMap();
        // Sent after the animation has finished, and not at all if the server refuses.
        _mapModels.MainQuestSceneModel.OnQuestReleaseCheckCommand.Send();
    }

    /// <returns>Whether the server has unlocked it.</returns>
    public async Task<bool> CheckReleaseQuestOnEnterMap() => IsReleasable() && await _mapModels.QuestModel.ReleaseQuest(Target.Code, false);

    /// <summary>
    /// Only shows the unlocking. It checks nothing and asks no server, so call it after
    /// ReleaseQuest has returned true.
    /// </summary>
    public async Task ReleaseQuestOnEnterMap()
    {
        // Undoes the SetIconLocks(false) of SetConditions, so that the quest icons take taps
        // again.
        SetIconLocks(true);
        _view.HideIcons();
        if (IsPlaySDMotionOnReleased)
            await PlayReleaseSDMotionAsync();
        await PlayReleaseAnimation();
    }

    /// <summary>Lets the figure of the chapter or the event celebrate.</summary>
    async Task PlayReleaseSDMotionAsync()
    {
        var group = _mapModels.MainQuestSceneModel.QuestGroupMaster;
        var category = _mapModels.QuestMasterModel.GetQuestCategoryMaster(group?.CategoryCode);
        // The group's own figure comes first, then the event's if its asset exists, otherwise an
        // empty path. The asset is looked up only for events.
        var assetPath =
            group is { HaveCampaignSD: true } ? group.CampaignSDAssetName
            : category?.Category == QuestEnum.CATEGORY.Event && await _view.IsExistAsset(_mapModels.EventSDAssetName)
                ? _mapModels.EventSDAssetName
            : "";
        var model = _mapModels.SkipAnimationDialogModel;
        model.SetPresetMotionData(
            new()
            {
                AssetPath = assetPath,
                MotionName = SDMotionEnum.GetAreaLiberationName,
                ChangeParentPos = true,
                ParentPos = new(44, 0, -1),
                IsAreaLiberation = true,
                BgAssetName = Target.BgAssetName,
            }
        );
        var isOver = false;
        ShowModelDialog(model, callBack: () => isOver = true);
        // The dialog reports its end through the callback, so the cloud's animation waits for this
        // flag.
        await Wait.Until(() => isOver, Gone);
    }

    async Task PlayReleaseAnimation()
    {
        _view.PlaySound("open").Forget();
        await _view.LockAnimator.Run(QuestMapAreaView.RELEASE_ANIMATION_NAME, Gone);
        // The button is the cloud itself, so hiding it before the clip ends would cut the
        // animation short.
        _view.SetLockButton(false);
        await MapIconPresenters[0].LockIconBreakAnimation();
    }
}

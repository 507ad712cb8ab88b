using System.Globalization;
using Mirel.MVRP;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Model.Scenario;

/// <summary>
/// The running story: its lines, the player's position, and the playback mode. Every part of the screen follows the current line.
/// </summary>
public sealed class SceneModel : BaseModel
{
    /// <summary>The text of a line that shows no words, but still waits for a tap.</summary>
    public const string Silence = "@";

    [Inject]
    readonly StoryModel _storyModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    StoryMaster? _storyMaster;
    IReadOnlyList<StorySceneMaster> _storySceneMasters = [];
    int _currentIndex;
    bool _isEnding,
        _hasOpenLogLine;
    readonly List<StorySceneLogMaster> _storySceneLogMasters = [];
    readonly ReactiveProperty<StorySceneMaster?> _nowStorySceneMaster = new();
    readonly ReactiveProperty<StorySceneMaster?> _selectionStorySceneMaster = new();
    readonly ReactiveProperty<bool> _isUiOn = new(true);
    readonly ReactiveProperty<StoryEnum.AutoToggleEnum> _autoToggle = new(StoryEnum.AutoToggleEnum.OFF);
    readonly ReactiveProperty<bool> _is2x = new();
    readonly ReactiveProperty<bool> _isTextAnimation = new();
    readonly ReactiveProperty<bool> _isWaitCommand = new();
    readonly Signal _onClickLogButton = new(),
        _onCloseLog = new(),
        _onClickSkipButton = new(),
        _onClickSendMessageButton = new(),
        _onSelectionDecided = new(),
        _onDecideSkip = new(),
        _onCancelSkip = new(),
        _onEndScenario = new(),
        _onPreEndScenario = new();

    public Observable<StorySceneMaster?> onStorySceneMasterChanged => _nowStorySceneMaster;

    /// <summary>The line with the options, from the start of a choice to the end of the chosen branch. Null outside.</summary>
    public Observable<StorySceneMaster?> onSelectionStorySceneMasterChanged => _selectionStorySceneMaster;
    public Observable<bool> onIsUiOnChanged => _isUiOn;
    public Observable<StoryEnum.AutoToggleEnum> onIsAutoChanged => _autoToggle;
    public Observable<bool> onIs2xChanged => _is2x;
    public Observable<bool> onIsTextAnimationChanged => _isTextAnimation;
    public Observable<bool> onIsWaitCommandChanged => _isWaitCommand;
    public Observable<Unit> onClickLogButton => _onClickLogButton;
    public Observable<Unit> onCloseLog => _onCloseLog;
    public Observable<Unit> onClickSkipButton => _onClickSkipButton;
    public Observable<Unit> onClickSendMessageButton => _onClickSendMessageButton;
    public Observable<Unit> onSelectionDecided => _onSelectionDecided;
    public Observable<Unit> onDecideSkip => _onDecideSkip;
    public Observable<Unit> onCancelSkip => _onCancelSkip;
    public Observable<Unit> onEndScenario => _onEndScenario;

    /// <summary>Sent when the story is over, before the server learns of it.</summary>
    public Observable<Unit> onPreEndScenario => _onPreEndScenario;

    public StorySceneMaster? CurrentStorySceneMaster => _nowStorySceneMaster.Value;
    public bool IsUiOn => _isUiOn.Value;
    public StoryEnum.AutoToggleEnum AutoToggle => _autoToggle.Value;
    public bool IsLogOpen { get; private set; }

    /// <summary>Whether the player has clicked the skip button and hasn't cancelled.</summary>
    public bool IsSkipAsked { get; private set; }
    public bool Is2x => _is2x.Value;
    public bool IsTextAnimation => _isTextAnimation.Value;
    public bool isWaitCommand => _isWaitCommand.Value;

    /// <summary>The auto mode from before the log was opened.</summary>
    public StoryEnum.AutoToggleEnum AutoToggleBefore { get; private set; }
    public SceneCodes NextSceneCode => _storyModel.NextScene;
    public IReadOnlyList<string> SerialStoryCodes => _storyModel.SerialStoryCodes;
    public IReadOnlyList<string> NextSceneAssetPaths => _storyModel.NextSceneAssetPaths;

    /// <summary>The lines read so far, oldest first.</summary>
    public IReadOnlyList<StorySceneLogMaster> StorySceneLogMasters => _storySceneLogMasters;

    /// <summary>The options of the open choice; empty if there is none.</summary>
    public IReadOnlyList<StoryOption> Options { get; private set; } = [];

    /// <summary>The name for story texts. These are parsed for tags, so the name mustn't contain any.</summary>
    public string PlayerName => PlayerData.Player.Name.WithoutTags();

    /// <summary>Whether the current line is a question, with its options next.</summary>
    public bool IsQuestion => _storySceneMasters.ElementAtOrDefault(_currentIndex + 1)?.ChoiceKind == StorySceneMaster.ChoiceKindEnum.Start;

    bool IsChoosing => Options.Count > 0;

    // --- start and end

    /// <summary>Takes over the loaded story and shows its first line. A story without lines ends at once.</summary>
    public async Task Initialize(bool isTutorial, CancellationToken token)
    {
        await Wait.NextFrame(token);
        (_storyMaster, _storySceneMasters) = (_storyModel.StoryMasters.FirstOrDefault(), _storyModel.StorySceneMasters);
        _storySceneLogMasters.Clear();
        (_currentIndex, _isEnding, Options, _hasOpenLogLine, IsLogOpen, IsSkipAsked) = (0, false, [], false, false, false);
        (_isTextAnimation.Value, _isWaitCommand.Value, _isUiOn.Value) = (false, false, true);
        _selectionStorySceneMaster.Value = null;
        (_autoToggle.Value, _is2x.Value) = (_playerConfigModel.IsScenarioAuto, _playerConfigModel.IsScenario2x);
        if (_storySceneMasters.Count == 0)
        {
            Log.Error($"The story {_storyMaster?.Code} has no lines.");
            await EndScenario(isTutorial);
            return;
        }
        var first = _storySceneMasters[0];
        var isCovered = first.StorySceneEffectMasters?.Exists(static effect =>
            effect is { TargetKind: TargetKindEnum.Screen, CommandKey: CommandKeyEnum.TransitionIn or CommandKeyEnum.TransitionOut }
        );
        if (isCovered != true)
            first.AddForTransitionIn();
        _nowStorySceneMaster.Value = first;
        OpenChoice();
    }

    public async Task EndScenario(bool isTutorial)
    {
        if (_isEnding)
            return;
        _isEnding = true;
        if (!isTutorial)
        {
            _onPreEndScenario.Send();
            await Read();
        }
        ResetData();
        _onEndScenario.Send();
    }

    /// <summary>Marks the story as read. If that fails, the player goes on all the same, and sees the story again next time.</summary>
    async Task Read()
    {
        try
        {
            if (_storyMaster is { } story)
                await _storyModel.Read(story.Code);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Loads the next story of a series.</summary>
    public Task LoadStory(string storyCode, IReadOnlyList<string> serialStoryCodes) =>
        _storyModel.BuildScenes(storyCode, _storyModel.NextScene, false, serialStoryCodes);

    public void ResetData()
    {
        (_storyMaster, _storySceneMasters, _currentIndex, Options) = (null, [], 0, []);
        (_nowStorySceneMaster.Value, _selectionStorySceneMaster.Value) = (null, null);
        (_autoToggle.Value, _is2x.Value) = (StoryEnum.AutoToggleEnum.OFF, false);
    }

    // --- steps

    /// <summary>Goes one step on, but not while a text is still appearing.</summary>
    public void NextScene(bool isTutorial)
    {
        if (_isEnding)
            return;
        if (CurrentStorySceneMaster is { } row && !IsTextAnimation)
        {
            AddLog(row);
            if (!LeaveBranch())
            {
                _currentIndex++;
                // The last line only marks the end.
                if (_currentIndex >= _storySceneMasters.Count - 1)
                {
                    EndScenario(isTutorial).Forget();
                    return;
                }
                _nowStorySceneMaster.Value = _storySceneMasters[_currentIndex];
            }
        }
        OpenChoice();
    }

    /// <summary>Opens the current line's choice, if it begins one. The next line holds the options.</summary>
    void OpenChoice()
    {
        if (IsChoosing || CurrentStorySceneMaster?.ChoiceKind != StorySceneMaster.ChoiceKindEnum.Start)
            return;
        if (_storySceneMasters.ElementAtOrDefault(_currentIndex + 1) is not { } row)
            return;
        _currentIndex++;
        Options = [.. row.Message.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(ReadOption).OfType<StoryOption>()];
        _selectionStorySceneMaster.Value = row;
    }

    /// <summary>Reads an option, such as "text/2" for branch 2. Inserts the player's name last, since it may contain a slash.</summary>
    StoryOption? ReadOption(string line)
    {
        var stroke = line.LastIndexOf('/');
        if (stroke >= 0 && int.TryParse(line.AsSpan(stroke + 1), CultureInfo.InvariantCulture, out var branch) && branch > 0)
            return new(line[..stroke].Replace(StorySceneMaster.PlayerNameTag, PlayerName, StringComparison.Ordinal), branch);
        Log.Error($"The option '{line}' names no branch.");
        return null;
    }

    /// <summary>If the next line begins another branch, leaves the chosen one and jumps to where all branches meet.</summary>
    bool LeaveBranch()
    {
        if (
            _selectionStorySceneMaster.Value is null
            || _storySceneMasters.ElementAtOrDefault(_currentIndex + 1) is null or { BranchNumber: 0 }
        )
            return false;
        _selectionStorySceneMaster.Value = null;
        return GoTo(static row => row.ChoiceKind == StorySceneMaster.ChoiceKindEnum.End);
    }

    /// <summary>Jumps to the first matching line, from the current one on. False if there is none.</summary>
    bool GoTo(Func<StorySceneMaster, bool> isMeant)
    {
        for (var i = _currentIndex; i < _storySceneMasters.Count; i++)
            if (isMeant(_storySceneMasters[i]))
            {
                _currentIndex = i;
                _nowStorySceneMaster.Value = _storySceneMasters[i];
                return true;
            }
        return false;
    }

    /// <summary>Goes one step on. Leaves an open choice to the player, except in the mode that also picks an option.</summary>
    public void NextSceneWithAuto(bool isTutorial)
    {
        if (!IsChoosing)
            NextScene(isTutorial);
        else if (AutoToggle == StoryEnum.AutoToggleEnum.SELECT)
            DecideSelection(0, Options[0].BranchNumber);
    }

    /// <param name="branchNumber">The option's branch. If no line has this number, the choice stays open.</param>
    public void DecideSelection(int index, int branchNumber)
    {
        if (_selectionStorySceneMaster.Value is not { } options || Options.ElementAtOrDefault(index) is not { } option)
            return;
        if (!GoTo(row => row.BranchNumber == branchNumber))
        {
            Log.Error($"{options.Code}: nothing follows the option {branchNumber}.");
            return;
        }
        Options = [];
        _storySceneLogMasters.Add(new() { SpeakerName = options.SpeakerName, Message = option.Text });
        _onSelectionDecided.Send();
        OpenChoice();
    }

    // --- playback

    public void SetIsTextAnimation(bool isTextAnimation) => _isTextAnimation.Value = isTextAnimation;

    public void SetIsWaitCommand(bool isWaitCommand) => _isWaitCommand.Value = isWaitCommand;

    /// <summary>Hiding the texts ends auto mode, since the player wants to look at the picture.</summary>
    public void SetIsUIOn(bool isUiOn)
    {
        if (!isUiOn)
            SetAutoToggle(StoryEnum.AutoToggleEnum.OFF);
        _isUiOn.Value = isUiOn;
    }

    public void SetAutoToggle(StoryEnum.AutoToggleEnum toggle)
    {
        _autoToggle.Value = toggle;
        _playerConfigModel.SetScenarioOptionAuto(toggle);
    }

    public void SetIs2x(bool is2x)
    {
        _is2x.Value = is2x;
        _playerConfigModel.SetScenarioOption2x(is2x);
    }

    // --- log

    /// <summary>Opens the log. It includes the current line for as long as it is open.</summary>
    public void OnClickLogButton()
    {
        (AutoToggleBefore, IsLogOpen) = (AutoToggle, true);
        _hasOpenLogLine = CurrentStorySceneMaster is { } row && !IsChoosing && AddLog(row);
        _onClickLogButton.Send();
    }

    /// <summary>Closes the log and restores the auto mode from before.</summary>
    public void CloseLog()
    {
        IsLogOpen = false;
        SetAutoToggle(AutoToggleBefore);
        RemoveCurrentLog();
        _onCloseLog.Send();
    }

    /// <summary>Removes the line that opening the log has added, if any. The next step adds it for good.</summary>
    void RemoveCurrentLog()
    {
        if (_hasOpenLogLine)
            _storySceneLogMasters.RemoveAt(_storySceneLogMasters.Count - 1);
        _hasOpenLogLine = false;
    }

    bool AddLog(StorySceneMaster row)
    {
        if (row.Message is "" or Silence)
            return false;
        _storySceneLogMasters.Add(new() { SpeakerName = row.SpeakerName, Message = row.MessageWithPlayerName(PlayerName) });
        return true;
    }

    // --- clicks

    public void OnClickSkipButton()
    {
        IsSkipAsked = true;
        _onClickSkipButton.Send();
    }

    public void OnClickSendMessageButton() => _onClickSendMessageButton.Send();

    public void DecideSkip() => _onDecideSkip.Send();

    public void CancelSkip()
    {
        IsSkipAsked = false;
        _onCancelSkip.Send();
    }
}

/*
 * Keeps one saved record per pop-up name and decides from it which pop-ups are due. The saved list
 * is the source. A dictionary over the same Data objects serves lookups by name, and AfterLoad
 * rebuilds it from the list. ApplyHomePopups only reads, so a daily or one-shot pop-up stays due
 * until UpdateData records it.
 */
using System.Globalization;
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>Remembers which pop-ups the home screen has shown, and when: some appear once a day, some only once.</summary>
public sealed class HomePopupViewModel : SavableModel<HomePopupViewModel.Document>
{
    /// <summary>
    /// Dates given to UpdateData must have exactly this form, because Read accepts no other and
    /// falls back to DateTime.MinValue.
    /// </summary>
    public const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    public sealed class Document : Record
    {
        [JsonPropertyName("_dataList")]
        public List<Data> DataList { get; set; } = [];
    }

    public sealed class Data : Record
    {
        public string Name { get; set; } = "";
        public string Date { get; set; } = "";
        public int Repeat { get; set; }
    }

    readonly Dictionary<string, Data> _dataDict = new(StringComparer.Ordinal);

    protected override bool SaveDividedFile => true;

    public IReadOnlyList<Data> DataList => Stored.DataList;
    public IReadOnlyDictionary<string, Data> DataDict => _dataDict;

    protected override void Initialize()
    {
        base.Initialize();
        _dataDict.Clear();
    }

    protected override void AfterLoad()
    {
        _dataDict.Clear();
        // If a name occurs twice, the later entry wins.
        foreach (var data in Stored.DataList)
            _dataDict[data.Name] = data;
    }

    public Data? Get(string name) => _dataDict.GetValueOrDefault(name);

    public void UpdateData(string name, string date, int repeat) =>
        Change(stored =>
        {
            // The list and the dictionary get the same object, so the assignment below updates
            // both.
            if (!_dataDict.TryGetValue(name, out var data))
                stored.DataList.Add(_dataDict[name] = data = new() { Name = name });
            (data.Date, data.Repeat) = (date, repeat);
        });

    /// <summary>Forgets the daily pop-ups, which warn about things that expire: another player has different ones.</summary>
    public void ForgetDaily()
    {
        Change(static stored => stored.DataList.RemoveAll(static data => data.Repeat == (int)HomePopupDTO.RepeatEnum.Daily));
        // Without this, the dictionary would still hold the removed entries, and IsDue would take
        // those pop-ups as shown.
        AfterLoad();
    }

    /// <summary>Returns the pop-ups that are due.</summary>
    public List<HomePopupDTO> ApplyHomePopups(IReadOnlyList<HomePopupDTO> popups) => [.. popups.Where(IsDue)];

    /// <summary>
    /// Daily compares game days, not elapsed hours, while OneShot ignores the date: a record is
    /// enough.
    /// </summary>
    bool IsDue(HomePopupDTO popup) =>
        popup.Repeat switch
        {
            HomePopupDTO.RepeatEnum.Always => true,
            HomePopupDTO.RepeatEnum.Daily => Get(popup.Name) is not { } shown || GameDay.Of(ServerTime.Now) > GameDay.Of(Read(shown.Date)),
            HomePopupDTO.RepeatEnum.OneShot => Get(popup.Name) is null,
            _ => false,
        };

    static DateTime Read(string date) =>
        DateTime.TryParseExact(date, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time
            : DateTime.MinValue;
}

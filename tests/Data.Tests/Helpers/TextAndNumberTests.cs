/*
 * Checks the helpers that parse dates and numbers, format times and quantities, clean and cut
 * texts, and look up the labels attached to enum values. The cases sit mostly on boundaries, where
 * rounding, empty input or a sign would change the result. Text and time comparisons use fixed
 * inputs, so nothing depends on the current clock.
 */
using System.Globalization;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Shared;

namespace Tarvo.Data.Tests.Helpers;

public sealed class TextAndNumberTests
{
    /// <summary>
    /// The offset is ignored and the clock time kept, so +09:00, +00:00 and no offset give the same
    /// result. Null and empty text give the default passed in.
    /// </summary>
    [Theory]
    [InlineData("2024-04-01T04:00:00+09:00", "2024-04-01 04:00:00")]
    [InlineData("2024-04-01T04:00:00+00:00", "2024-04-01 04:00:00")]
    [InlineData("2024-04-01T04:00:00", "2024-04-01 04:00:00")]
    [InlineData("", "9999-12-31 23:59:59")]
    [InlineData(null, "9999-12-31 23:59:59")]
    public void Dates_are_taken_as_written(string? text, string expected) =>
        Assert.Equal(expected, text.ToDateTime(DateTime.MaxValue).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture));

    [Fact]
    public void Malformed_dates_and_numbers_fail()
    {
        Assert.Throws<FormatException>(() => "soon".ToDateTime(DateTime.MaxValue));
        // Unlike a list of codes, a list of numbers can't hold an empty piece.
        Assert.Throws<FormatException>(() => Comma.Numbers("1,,2"));
    }

    /// <summary>
    /// Smaller units are dropped, so one minute short of a day reads 23 hours. A time already past
    /// reads 0 minutes, not a negative number.
    /// </summary>
    [Theory]
    [InlineData(24 * 60, "あと1日")]
    [InlineData(24 * 60 - 1, "あと23時間")]
    [InlineData(59.99, "あと59分")]
    [InlineData(0.9, "あと0分")]
    [InlineData(-90, "あと0分")]
    public void Time_left_is_never_rounded_up(double minutes, string expected)
    {
        var now = new DateTime(2024, 5, 1);
        Assert.Equal(expected, now.AddMinutes(minutes).GetRemainTimeText(now));
    }

    /// <summary>
    /// Below 1,000,000 the number is written out; from there it is counted in units of 10,000, and
    /// from 100,000,000 in units of that size. The remainder is dropped: 99,999,999 reads 9,999
    /// units.
    /// </summary>
    [Theory]
    [InlineData(999_999, "999,999")]
    [InlineData(1_000_000, "100万")]
    [InlineData(99_999_999, "9,999万")]
    [InlineData(123_456_789, "1億")]
    [InlineData(-5_000, "-5,000")]
    public void Large_quantities_are_cut_off(int quantity, string expected) =>
        Assert.Equal(expected, Utility.QuantityTextFormatter(quantity));

    /// <summary>
    /// The last second of the night is 06:59:59 exactly; half a second later is already outside.
    /// </summary>
    [Theory]
    [InlineData("00:00:00", true)]
    [InlineData("06:59:59", true)]
    [InlineData("06:59:59.5", false)]
    [InlineData("23:59:59", false)]
    public void Night_ends_before_seven(string time, bool night) =>
        Assert.Equal(night, Utility.CheckNightTime(TimeSpan.Parse(time, CultureInfo.InvariantCulture)));

    [Fact]
    public void Players_texts_lose_characters_that_cannot_be_shown()
    {
        // The emoji, the note sign, the variation selector and the line break are removed, and the
        // rest stays in order.
        Assert.Equal("みる1!", "み😀る\u266a1!\ufe0f\n".RemoveNotDisplayableString());
        Assert.Equal("007はNo.1,234", "007はNo.1,234".ToFullWidth()!.ToHalfWidth());
        // Leading zeros go, decimals stay as written, and each number in the text is formatted
        // separately.
        Assert.Equal("7 / 12,345.60", "007 / 12345.60".ToFormatWithCommas());
        Assert.True("\u3000\u00a0".IsOnlyWhiteSpace());
        // An empty text doesn't count as white space, so callers must test for it separately.
        Assert.False("".IsOnlyWhiteSpace());
    }

    /// <summary>
    /// Zero has one digit. int.MinValue must work too, though its positive counterpart doesn't fit
    /// in an int. BelowDigit includes the limit itself.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(-999, 3)]
    [InlineData(1000, 4)]
    [InlineData(int.MinValue, 10)]
    public void Digits_are_counted_without_the_sign(int value, int digits)
    {
        Assert.Equal(digits, value.GetDigit());
        Assert.Equal((true, false), (value.BelowDigit(digits), value.BelowDigit(digits - 1)));
    }

    [Fact]
    public void Texts_are_cut_to_their_length_and_kept_together()
    {
        // The dots are added after the cut, so the result can be longer than the given length.
        Assert.Equal(("ABCDEF", "ABCDE..."), ("ABCDEF".ToMinistry(6), "ABCDEF".ToMinistry(5)));
        Assert.Equal("unit", "unit.png".RemoveEndString(4));
        // A space becomes a non-breaking one, and a backslash followed by n becomes a real line
        // break.
        Assert.Equal("星\u00a0の\n夜", "星 の\\n夜".Optimization());
        Assert.Equal([true, true, true, false, false], new[] { "aあ", "ア", "漢", "Abc 1!", "" }.Select(text => text.IncludingJapanese()));
    }

    [Fact]
    public void Labels_belong_to_their_value_and_key()
    {
        Assert.Equal("前衛", UnitEnum.POSITION.Front.GetValue<string>("LABEL"));
        // A key that the value lacks gives the type's default, null for text and 0 for a number,
        // and so does an undefined enum value.
        Assert.Null(UnitEnum.POSITION.Front.GetValue<string>("ASSET_SUFFIX"));
        Assert.Equal(0, ((UnitEnum.KIND)77).GetValue<int>("ASSET_INDEX"));
        Assert.Equal(1001, Tarvo.Data.Enum.Share.SealEnum.CATEGORY.Extra.GetValue<int>("VOLUME"));
        // The second number fills three digits, so 42 is written as 042.
        Assert.Equal("300042", ClientErrorEnum.GetErrorCode(300, 42));
        Assert.Equal([2, 8, 16, 32, 64, 128, 256], StatusType.GetTypesWithoutMP().Select(type => (int)type));
    }
}

namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string ActivitiesAppearDatesData = Text("Activities", "ActivitiesAppearDates", id: "1aa137ee-33c7-4e97-bba1-b6ea1454825f");
    public static readonly string OverwrittenWaitActivity = Text("Activities", "OverwrittenWaitActivity", id: "13c909a4-f0b4-4aae-a309-578f4bbc4972");
    public static readonly string LastLoadedSceneDate = Date("Activities", "LastLoadedSceneDate (Date.Now)", id: "f26554ba-e297-4a67-8884-7d340fc6b222");
}

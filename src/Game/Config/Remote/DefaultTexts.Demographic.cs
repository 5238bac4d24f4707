/*
 * Supplies the built-in survey as one JSON document, which GameConfigFirebase takes as the initial
 * value of demographic_data, so a configuration that omits this key still has questions to ask.
 * The document is a single survey of three groups with priorities 1 to 3: gender, age and genre.
 * Each group holds one question under the same localizedId as the group itself, and each question
 * holds its own answers. Nothing here parses the text, so a slip in the JSON passes the build and
 * shows only when the document is read.
 */
namespace Game.Config;

// The questions a new player may answer before the first song.
public static partial class DefaultTexts
{
    /// <summary>
    /// Answer numbers start again at 1 in each question, so an answer is known only together with
    /// its questionId: answerId 1 is female in question 10 but under 13 in question 8. Question
    /// numbers (10, 8, 12) do not follow the group order. Only the last gender answer has
    /// haveSkipFunction set, and only the genre answers may be shuffled and carry an extra path.
    /// Colours repeat after four answers, so the fifth has the first one's. The age ranges meet
    /// without a gap. Every line must keep at least the indentation of the closing quotes, or the
    /// raw string does not compile.
    /// </summary>
    public const string DemographicData = """
        {"surveyId":9,"listGroupOfQuestion":[
         {"groupId":1,"priority":1,"needContinueButton":false,"localizedId":"SURVEY_DEMO_GENDER","localizedIdAddition":"","enableNextButtonBG":false,"hideBeforeAnswer":false,"listQuestions":[
          {"questionId":10,"questionType":0,"localizedId":"SURVEY_DEMO_GENDER","isOneColumn":false,"answers":[
           {"answerId":1,"localizedId":"SURVEY_DEMO_GENDER_FEMALE","hexColor":"#7C5CFF","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":2,"localizedId":"SURVEY_DEMO_GENDER_MALE","hexColor":"#FF6FA8","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":3,"localizedId":"SURVEY_DEMO_GENDER_OTHER","hexColor":"#35C7B5","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":4,"localizedId":"SURVEY_DEMO_GENDER_SKIP","hexColor":"#FFB547","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":true,"noBackground":false,"fontStyle":0}
          ]}]},
         {"groupId":2,"priority":2,"needContinueButton":false,"localizedId":"SURVEY_DEMO_AGE","localizedIdAddition":"","enableNextButtonBG":false,"hideBeforeAnswer":false,"listQuestions":[
          {"questionId":8,"questionType":0,"localizedId":"SURVEY_DEMO_AGE","isOneColumn":false,"answers":[
           {"answerId":1,"localizedId":"SURVEY_DEMO_AGE_UNDER_13","hexColor":"#7C5CFF","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":2,"localizedId":"SURVEY_DEMO_AGE_13_17","hexColor":"#FF6FA8","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":3,"localizedId":"SURVEY_DEMO_AGE_18_24","hexColor":"#35C7B5","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":4,"localizedId":"SURVEY_DEMO_AGE_25_34","hexColor":"#FFB547","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":5,"localizedId":"SURVEY_DEMO_AGE_35_44","hexColor":"#7C5CFF","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0},
           {"answerId":6,"localizedId":"SURVEY_DEMO_AGE_45_UP","hexColor":"#FF6FA8","allowShuffleOrder":false,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0}
          ]}]},
         {"groupId":3,"priority":3,"needContinueButton":false,"localizedId":"SURVEY_DEMO_GENRE","localizedIdAddition":"","enableNextButtonBG":false,"hideBeforeAnswer":false,"listQuestions":[
          {"questionId":12,"questionType":0,"localizedId":"SURVEY_DEMO_GENRE","isOneColumn":false,"answers":[
           {"answerId":1,"localizedId":"SURVEY_DEMO_GENRE_CLASSICAL","hexColor":"#7C5CFF","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/classical"},
           {"answerId":2,"localizedId":"SURVEY_DEMO_GENRE_ROMANTIC","hexColor":"#FF6FA8","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/romantic"},
           {"answerId":3,"localizedId":"SURVEY_DEMO_GENRE_BAROQUE","hexColor":"#35C7B5","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/baroque"},
           {"answerId":4,"localizedId":"SURVEY_DEMO_GENRE_FOLK","hexColor":"#FFB547","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/folk"},
           {"answerId":5,"localizedId":"SURVEY_DEMO_GENRE_RAGTIME","hexColor":"#7C5CFF","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/ragtime"},
           {"answerId":6,"localizedId":"SURVEY_DEMO_GENRE_WALTZ","hexColor":"#FF6FA8","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/waltz"},
           {"answerId":7,"localizedId":"SURVEY_DEMO_GENRE_MARCH","hexColor":"#35C7B5","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/march"},
           {"answerId":8,"localizedId":"SURVEY_DEMO_GENRE_CHILDREN","hexColor":"#FFB547","allowShuffleOrder":true,"styleIndex":0,"haveSkipFunction":false,"noBackground":false,"fontStyle":0,"extra":"genres/children"}
          ]}]}
        ]}
        """;
}
